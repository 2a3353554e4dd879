using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Tells the layout around an object how large it should be, whatever its content would like.</summary>
public sealed class LayoutElement : Component, ILayoutElement
{
    private LayoutSize _width;
    private LayoutSize _height;
    private bool _keepsSize;
    private bool _ignoresLayout;
    private int _priority = 1;

    /// <summary>What it asks for in width.</summary>
    public LayoutSize Width
    {
        get => _width;
        set => Set(ref _width, value);
    }

    /// <summary>What it asks for in height.</summary>
    public LayoutSize Height
    {
        get => _height;
        set => Set(ref _height, value);
    }

    /// <summary>
    /// Where <see cref="Width"/> or <see cref="Height"/> say nothing, layouts leave the size as it is.
    /// </summary>
    public bool KeepsSize
    {
        get => _keepsSize;
        set => Set(ref _keepsSize, value);
    }

    /// <summary>Layouts pass it over, as if it weren't there.</summary>
    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set => Set(ref _ignoresLayout, value);
    }

    /// <summary>Wins over others on the same object whose priority is lower.</summary>
    public int LayoutPriority
    {
        get => _priority;
        set => Set(ref _priority, value);
    }

    /// <inheritdoc/>
    public void Measure(Axis axis)
    {
    }

    /// <inheritdoc/>
    public LayoutSize GetLayoutSize(Axis axis) => axis == Axis.Horizontal ? _width : _height;

    /// <inheritdoc/>
    protected override void OnEnable() => Layouts.MarkDirty(Transform);

    /// <inheritdoc/>
    protected override void OnDisable() => Layouts.MarkDirty(Transform);

    internal static bool IgnoresLayouts(Transform place) =>
        place.SceneObject.Get<LayoutElement>() is { IgnoresLayout: true, IsEnabled: true };

    private void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            if (SceneObject is not null)
            {
                Layouts.MarkDirty(Transform);
            }
        }
    }
}
