using Core.Localization;
using SkiaSharp;

/// <summary>The shop, from its door to what the player carries away.</summary>
internal static class BankScreens
{
    private static readonly SKRectI s_middle = new(240, 0, 1360, 900);

    public static void Save(string folder, int width, int height, Locale locale)
    {
        using var game = NewGame.AtReef(locale, width, height);
        game.Tap("Coins/More");
        Strip("opens", 15);
        Save("folded", 1);
        game.Tap("bank.more");
        Strip("unfolds", 15);
        Save("unfolded", 1);
        game.Tap("energy/Closed");
        Strip("energy_tab", 10);
        Save("energy", 1);
        game.Tap("coin/Closed");
        game.Seconds(1);
        game.Tap("bank.picnic/Buy");
        Save("wait", 1);
        Save("wait_long", 31);
        game.Services.Answer(1);
        Strip("sells", 20);
        Save("reward", 1);
        game.Tap("BankRewardPopup/Body/Take");
        Strip("gives", 20);
        Save("taken", 1);

        void Save(string name, double after)
        {
            game.Seconds(after);
            game.SavePicture(Path.Combine(folder, $"bank_{name}_{width}x{height}_{locale}.png"));
        }

        void Strip(string name, int pictures)
        {
            if ((width, locale) == (1600, Locale.EN))
            {
                global::Strip.Save(game, Path.Combine(folder, $"motion_bank_{name}.png"), s_middle, pictures);
            }
        }
    }
}
