/*
 * Checks that WindowPlace.Find centres a window with its frame in the space above the task bar,
 * and shrinks it in proportion when it does not fit.
 */
using Engine.Platform;
using SkiaSharp;

public sealed class WindowPlaceTests
{
    // Each screen has a task bar of 40 units; the frame has a title of 31 and else 8.
    [Theory]
    [InlineData(1600, 900, 1920, 1080, 160, 81)]
    [InlineData(3200, 1800, 3840, 2160, 320, 171)]
    [InlineData(1600, 900, 1600, 900, 70, 31)]
    [InlineData(1600, 900, 1366, 768, 71, 31)]
    [InlineData(1000, 1000, 1366, 768, 338, 31)]
    public void A_window_opens_in_the_middle_of_the_screen_and_leaves_its_title_there(
        int width, int height, int screenWidth, int screenHeight, int left, int top)
    {
        var place = WindowPlace.Find(new SKSizeI(width, height), SKRectI.Create(screenWidth, screenHeight - 40), new SKRectI(8, 31, 8, 8));

        // First row: the framed height is 900 + 31 + 8 = 939, which leaves 101 of 1040; half of
        // that plus the title gives 81.
        Assert.Equal((left, top), (place.Left, place.Top));
        Assert.Equal(width / (float)height, place.Width / (float)place.Height, 0.01f);
        Assert.True(place.Width <= width && place.Right <= screenWidth - 8 && place.Bottom <= screenHeight - 48, place.ToString());
    }
}
