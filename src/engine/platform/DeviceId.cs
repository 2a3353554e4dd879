using Engine.Files;

namespace Engine.Platform;

/// <summary>A random text that tells this device from others and says nothing else about it.</summary>
internal static class DeviceId
{
    /// <summary>The id that the folder keeps; made at the first call.</summary>
    public static string Of(string folder)
    {
        var path = Path.Combine(folder, "device-id");
        var id = Guid.NewGuid().ToString("N");
        try
        {
            if (SafeFile.ReadText(path) is { Length: > 0 } known)
            {
                return known;
            }

            SafeFile.Write(path, id);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The device gets another id at the next start, since this one can't be kept: {error.Message}");
        }

        return id;
    }
}
