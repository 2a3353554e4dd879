namespace Engine.Assets;

/// <summary>A text file, or JSON that its user reads by itself.</summary>
public sealed class TextAsset(string text)
{
    /// <summary>The whole text.</summary>
    public string Text { get; } = text;
}
