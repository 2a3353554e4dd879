/*
 * Loads the main font and the fallback fonts of a language from FontConfig and puts them into the
 * shared Fonts. LocalizationManager awaits this in Setup before it swaps in the texts. Without a
 * config or a main font, Fonts stays as it is.
 */
using Engine.Assets;
using Engine.Text;

namespace Core.Localization.Font;

/// <summary>Gives the texts the fonts of the language.</summary>
public sealed class FontManager
{
    [Inject(Optional = true)]
    private FontConfig? FontConfig { get; set; }

    public async Flow SetupFontFallbacks(Locale locale)
    {
        if (FontConfig is null || await LoadFont(FontConfig.MainFont) is not { } main)
        {
            return;
        }

        // A language without fonts of its own goes on with those of the last one.
        Fonts.Main = main;
        if (FontConfig.Fallbacks.FirstOrDefault(fallback => fallback.Locale == locale) is { } fallback)
        {
            var fonts = await Flow.WhenAll(fallback.Fonts.Select(LoadFont));
            // OfType drops the nulls of fonts that were not found, so the others are still used.
            Fonts.Fallbacks = [.. fonts.OfType<Engine.Text.Font>()];
        }
    }

    /// <summary>
    /// Logs a missing reference or font and returns null, which leaves it to the caller to go on
    /// without it.
    /// </summary>
    private static async Flow<Engine.Text.Font?> LoadFont(FontAssetReference? reference)
    {
        if (reference is null)
        {
            Log.Error("[FontManager] LoadFont: assetRef == null");
            return null;
        }

        var font = await AssetStore.Current.Load<Engine.Text.Font>(reference);
        if (font is null)
        {
            Log.Error($"[FontManager] Can't load font '{reference.AssetName}'");
        }

        return font;
    }
}
