/*
 * Checks that mirroring goes by the texts that could be loaded and not by the language asked for.
 * Each case writes a config with English and Arabic, with or without the Arabic file, opens the
 * content, and then sets Arabic.
 */
using Core.Common;
using Core.Localization;
using Core.UI.Components.RTL;
using Engine.Injection;
using Engine.Ui;

/// <summary>A language whose texts are lost, so that the first one takes its place.</summary>
public sealed class LostTextsTests : PlayFixture
{
    [Theory]
    [InlineData(true, -1)]
    [InlineData(false, 1)]
    public void Views_are_turned_round_only_for_texts_that_are(bool hasArabic, float expected)
    {
        Write(LocalizationConfig.Address, """
            { "$type": "LocalizationConfig", "localizations": [{ "locale": "EN", "asset": "en" }, { "locale": "AR", "asset": "ar" }] }
            """);
        WriteText("en", "hello = Hello");
        if (hasArabic)
        {
            WriteText("ar", "hello = مرحبا");
        }

        else
        {
            // The config still names the asset, so loading it logs this error. English stays, and
            // the arrow keeps its scale of 1.
            ExpectError("there is no asset 'ar'");
        }

        OpenContent();
        Start();
        var arrow = Ui.New("Arrow");
        arrow.Add<RTLTransform>();
        Container.InjectTree(arrow);

        Container.Get<LocalizationManager>().Set(Locale.AR);
        // Gives the change of language some frames to finish.
        Frames(9);
        Assert.Equal(expected, arrow.Element.Transform.LocalScale.X);
    }

    protected override void Install(Container container)
    {
        container.AddConfig<LocalizationConfig>(LocalizationConfig.Address);
        container.Install<LocalizationInstaller>();
    }
}
