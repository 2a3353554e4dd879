using Engine.Ui;

namespace Game.Shared.Common.Extensions;

public static class ImageExtension
{
    /// <summary>Fades the opacity of a picture on the canvas to the given one.</summary>
    public static async Flow DoFadeRoutine(this Graphic image, float endValue, float duration)
    {
        var start = image.Color;
        for (var remaining = duration; remaining > 0; remaining -= Clock.Current.Delta)
        {
            var t = Math.Clamp(1 - (remaining / duration), 0, 1);
            image.Color = start with { A = start.A + ((endValue - start.A) * t) };
            await Flow.NextFrame(image.DestroyToken);
        }

        image.Color = start with { A = endValue };
    }
}
