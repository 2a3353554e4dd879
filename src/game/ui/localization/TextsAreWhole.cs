using System.Text;
using Engine.Assets;

namespace Core.Localization;

/// <summary>Finds texts that are there twice, of which one is never shown, and parameters without their end.</summary>
public sealed class TextsAreWhole : IContentRule
{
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
