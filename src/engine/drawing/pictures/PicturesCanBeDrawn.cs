using Engine.Assets;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Finds drawings that can't be read, and words about pictures that there aren't.</summary>
public sealed class PicturesCanBeDrawn : IContentRule
{
    /// <inheritdoc/>
    public void Check(ContentCheck content)
    {
        using var canvas = new SKNoDrawCanvas(1, 1);
        foreach (var name in PictureStore.Names)
        {
            try
            {
                PictureStore.Find(name)?.Draw(canvas);
            }
            catch (Exception error)
            {
                content.Fail($"pictures/{name}", $"it can't be drawn: {error.Message}");
            }
        }

        foreach (var name in PictureStore.Described.Where(name => !IsThere(name)))
        {
            content.Fail("pictures/pictures.json", $"there is no picture '{name}'");
        }
    }

    /// <summary>Whether a name or a pattern fits a picture or a part of one.</summary>
    private static bool IsThere(string pattern)
    {
        var part = pattern.IndexOf('#') is >= 0 and var hash ? pattern[hash..] : "";
        return PictureStore.Names.Select(name => name + part).Any(name => PictureTable.Matches(pattern, name) && PictureStore.Find(name) is not null);
    }
}
