using System.Collections.Concurrent;
using Engine.Assets;

namespace Engine.Audio;

/// <summary>
/// The sounds of the content folder by name, their path without ending: recipes (JSON) and recordings (WAV).
/// </summary>
public static class SoundStore
{
    private static readonly string s_folder = Path.Combine(ContentFolder.Path, "sounds");
    private static readonly Lazy<Dictionary<string, string>> s_files = new(() => ContentFolder.FindFiles(s_folder, ".json", ".wav"));
    private static readonly ConcurrentDictionary<string, SoundClip?> s_clips = [];

    /// <summary>The names of all sounds.</summary>
    public static IReadOnlyCollection<string> Names => s_files.Value.Keys;

    /// <summary>The sound, or null when there is none of that name or it can't be read.</summary>
    public static SoundClip? Find(string name) => s_clips.GetOrAdd(name, Load);

    // Names can come from saved files. Only what was found in the folder counts, never a path made from a name.
    private static SoundClip? Load(string name)
    {
        if (!s_files.Value.TryGetValue(name, out var path))
        {
            return null;
        }

        try
        {
            return path.EndsWith(".json", StringComparison.Ordinal)
                ? Synth.Read(File.ReadAllText(path))
                : WavFile.Read(File.ReadAllBytes(path));
        }
        catch (FormatException error)
        {
            Log.Error($"The sound '{name}' can't be played: {error.Message}");
            return null;
        }
    }
}
