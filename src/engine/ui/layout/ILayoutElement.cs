namespace Engine.Ui;

/// <summary>
/// A component that has a say in how large a layout makes its object. Of several on one object, the higher priority
/// wins; among equals, the larger size.
/// </summary>
public interface ILayoutElement
{
    /// <summary>Higher ones win. Graphics and layouts have 0, a <see cref="LayoutElement"/> has 1.</summary>
    int LayoutPriority { get; }

    /// <summary>Works out its size in one direction. What lies within has done so already.</summary>
    void Measure(Axis axis);

    /// <summary>The size it asks for.</summary>
    LayoutSize GetLayoutSize(Axis axis);
}
