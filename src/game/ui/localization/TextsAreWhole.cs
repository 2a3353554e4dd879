using System.Text;
using Engine.Assets;

namespace Core.Localization;

/// <summary>Finds texts of which something is never shown: a second one of the same name, the end of a parameter, or lost letters.</summary>
public sealed class TextsAreWhole : IContentRule
{
    // What readers make of bytes that are no letter.
    private const char Unreadable = '\uFFFD';

    public void Check(ContentCheck content)
    {
        foreach (var (file, _) in content.Find<LocalizationData>())
        {
            var known = new HashSet<string>();
            foreach (var (key, text) in TextFile.Lines(AssetStore.Current.LoadNow<TextAsset>(file.Asset)?.Text))
            {
                if (!known.Add(key))
                {
                    content.Fail($"{file.Locale}", $"'{key}' is there twice");
                }

                if (text.Contains(Unreadable))
                {
                    content.Fail($"{file.Locale}", $"'{key}' has letters that can't be read: save the file as UTF-8");
                }

                if (!CanBeFilled(text))
                {
                    content.Fail($"{file.Locale}", $"'{key}' has a parameter that doesn't end: {text}");
                }
            }
        }
    }

    private static bool CanBeFilled(string text)
    {
        try
        {
            CompositeFormat.Parse(text);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
