using Engine.Assets;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Finds drawings that can't be read to their end, and words about pictures that don't exist.</summary>
public sealed class PicturesCanBeDrawn : IContentRule
{
    /// <inheritdoc/>
    public void Check(ContentCheck content)
    {
        using var canvas = new SKNoDrawCanvas(1, 1);
        foreach (var picture in content.Find<Picture>().Select(found => found.Value).Distinct())
        {
            try
            {
                picture.Draw(canvas);
            }
            catch (Exception error)
            {
                content.Fail($"pictures/{picture.Name}", $"it can't be drawn: {error.Message}");
            }
        }

        foreach (var fault in PictureStore.Table.FindFaults(PictureStore.Names, PictureStore.Find))
        {
            content.Fail("pictures/pictures.json", fault);
        }
    }
}
