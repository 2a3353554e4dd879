using Engine.Files;
using Engine.Input;
using SkiaSharp;

namespace Engine.Platform;

/// <summary>Saves what the window shows: at the player's wish, and at the end of a run that was started for it.</summary>
internal sealed class WindowPictures(HostOptions options, GameWindow window)
{
    /// <summary>Call it between drawing and showing: the graphics card may forget a frame once it is shown.</summary>
    public void Take()
    {
        if (Clock.Current.Frame == options.Frames && options.Screenshot is { } path)
        {
            Save(path);
        }

        if (InputState.Current.WentDown(Key.F12))
        {
            SaveForPlayer();
        }
    }

    private void SaveForPlayer()
    {
        try
        {
            Save(Path.Combine(options.Folder, "pictures", $"{Clock.Current.Now:yyyy-MM-dd HH.mm.ss}.png"));
        }
        catch (PlatformException error)
        {
            Log.Warning(error.Message);
        }
    }

    private void Save(string path)
    {
        using var picture = window.TakePicture();
        using var data = picture.Encode(SKEncodedImageFormat.Png, quality: 100);
        try
        {
            SafeFile.Write(path, data.AsSpan());
            Log.Info($"Saved a picture of the window: {path}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new PlatformException($"The picture {path} can't be saved: {error.Message}");
        }
    }
}
