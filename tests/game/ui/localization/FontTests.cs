/*
 * Checks what setting up a language does to the static Fonts lists. JA gets its fallbacks in the
 * order of the config, without the font that can't be loaded, which is logged as an error.
 */
using Core.Localization;
using Core.Localization.Font;
using Engine.Assets;
using Engine.Text;

public sealed class FontTests : PlayFixture
{
    /// <summary>
    /// Read before the test body runs, as the fallbacks are static and Dispose has to put them
    /// back.
    /// </summary>
    private readonly IReadOnlyList<Font> _before = Fonts.Fallbacks;

    public override void Dispose()
    {
        Fonts.Fallbacks = _before;
        base.Dispose();
    }

    [Fact]
    public void Fonts_of_a_language_help_out_in_their_order_and_a_missing_one_is_left_out()
    {
        Write("Fonts", """
            {
              "$type": "FontConfig",
              "mainFont": "open_sans",
              "fallbacks": [{ "locale": "JA", "fonts": ["lost", "arabic", "open_sans"] }]
            }
            """);
        OpenContent();
        AssetStore.Current.AddKind("fonts", ["open_sans", "arabic", "lost"], FontStore.Find);
        Container.AddInstance(AssetStore.Current.LoadNow<FontConfig>("Fonts")!);
        var manager = Container.Create<FontManager>();

        manager.SetupFontFallbacks(Locale.JA);
        // With another main font in place, the call for FR, which has no entry, must bring back
        // open_sans. The fallbacks of JA stay.
        Fonts.Main = FontStore.Find("arabic")!;
        manager.SetupFontFallbacks(Locale.FR);

        Assert.Equal(FontStore.Find("open_sans"), Fonts.Main);
        Assert.Equal([FontStore.Find("arabic")!, FontStore.Find("open_sans")!], Fonts.Fallbacks);
        Assert.Equal(["[FontManager] Can't load font 'lost'"], Errors);
    }
}
