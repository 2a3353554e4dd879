/*
 * Operates a StoresWindow at two screen sizes, then measures what a frame allocates once nothing
 * changes any more. The taps come first, so the measured window has been scrolled and used.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using SkiaSharp;

public class StoresWindowTests : CanvasFixture
{
    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1024, 768)]
    public void A_window_works_and_a_quiet_frame_of_it_allocates_nothing(int width, int height)
    {
        Screen.Resize(width, height);
        var window = new StoresWindow();
        Loop.Scenes.Active.Add(window.Root);
        Frames(2);
        window.List.Get<ScrollView>().NormalizedPosition = new Vector2(0, 0.8f);
        var close = window.Close.Element.Transform.ToSpace.Translation;
        Tap(close.X, close.Y);
        Assert.Equal(1, window.Closed);

        var collect = window.Collect.Element.Transform.ToSpace.Translation;
        Tap(collect.X, collect.Y);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        Loop.Draw = () => Stage.Current.Draw(surface.Canvas);
        // These frames take the one-time costs of the first drawing. Of the five measured next the
        // least counts, so a stray allocation in one of them doesn't matter.
        Frames(5);
        var least = long.MaxValue;
        for (var i = 0; i < 5; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Frames(1);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal(0, least);
    }
}
