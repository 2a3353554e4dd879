namespace Engine.Drawing;

/// <summary>Something that can be tinted: a graphic, a sprite, a skeleton.</summary>
public interface IHasColor
{
    /// <summary>What the picture's colours, and its opacity, are multiplied with.</summary>
    Color Color { get; set; }
}
