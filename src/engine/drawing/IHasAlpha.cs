namespace Engine.Drawing;

/// <summary>Something that fades as a whole, such as a group of graphics.</summary>
public interface IHasAlpha
{
    /// <summary>Its opacity, from 0 to 1.</summary>
    float Alpha { get; set; }
}
