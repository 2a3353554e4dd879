namespace Engine.Assets;

/// <summary>A text file, or JSON that its user reads by itself.</summary>
public sealed class TextAsset(string text, string file)
{
    /// <summary>The file as people know it, for messages.</summary>
    public string File { get; } = file;

    /// <summary>The whole text.</summary>
    public string Text { get; } = text;
}
