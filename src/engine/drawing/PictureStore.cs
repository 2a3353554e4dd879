namespace Engine.Drawing;

/// <summary>Pictures by name.</summary>
public static class PictureStore
{
    /// <summary>The picture.</summary>
    public static Picture Get(string name) => Find(name) ?? throw new KeyNotFoundException(name);

    /// <summary>The picture, if it exists.</summary>
    public static Picture? Find(string name) => new() { Name = name, Size = new(100) };
}
