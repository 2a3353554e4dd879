using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Everything that can be seen, from back to front.</summary>
public sealed class Stage
{
    /// <summary>The stage of the running game.</summary>
    public static Stage Current { get; set; } = new();

    private readonly List<IStageItem> _items = [];

    /// <summary>Puts something on the stage.</summary>
    public void Add(IStageItem item) => _items.Add(item);

    /// <summary>Takes something off the stage.</summary>
    public void Remove(IStageItem item) => _items.Remove(item);

    /// <summary>Some item's key or place in the tree has changed.</summary>
    public void Resort() => throw new NotImplementedException();

    /// <summary>Draws everything, as the main camera sees it, to a surface of the screen's size.</summary>
    public void Draw(SKCanvas canvas) => throw new NotImplementedException();
}
