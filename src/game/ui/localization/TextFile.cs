using Core.Common.Extensions;
using Engine.Assets;

namespace Core.Localization;

/// <summary>Reads texts that are written as "key = text", one a line. A "#" at the very beginning makes a comment.</summary>
internal static class TextFile
{
    /// <summary>The texts of one language.</summary>
    public static Dictionary<string, string> Load(LocalizationData file)
    {
        var texts = new Dictionary<string, string>();
        Read(AssetStore.Current.LoadNow<TextAsset>(file.Asset)?.Text, texts);
        return texts;
    }

    /// <summary>Adds the texts of a file. Keys that are there already keep theirs.</summary>
    public static void Read(string? file, Dictionary<string, string> texts)
    {
        foreach (var (key, text) in Lines(file))
        {
            texts.TryAdd(key, text);
        }
    }

    /// <summary>Every line of a file that says a text.</summary>
    public static IEnumerable<(string Key, string Text)> Lines(string? file)
    {
        foreach (var line in (file ?? "").Replace("\r\n", "\n").Split('\n'))
        {
            if (line is not ['#', ..] && line.Split('=', 2, StringSplitOptions.RemoveEmptyEntries) is [var key, var text])
            {
                yield return (key.Trim(), text.Trim().DecodeNewLines());
            }
        }
    }
}
