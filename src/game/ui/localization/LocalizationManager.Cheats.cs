/*
 * Adds a language choice to the cheat menu, with a button for each configured language and an "X"
 * for the system's. Its title shows the current Locale and is renewed by Apply after each change.
 */
using Core.Admin.Cheat;

namespace Core.Localization;

public sealed partial class LocalizationManager : ICheatProvider
{
    private CheatItem? _cheat;

    IEnumerable<CheatList> ICheatProvider.Cheats
    {
        get
        {
            if (Config is null)
            {
                return [new CheatList("!General")];
            }

            _cheat = new CheatItem.GroupH([.. Config.Localizations.Select(data => Choice(data.Locale)), SystemChoice()]);
            ShowLocaleInMenu();
            return [new CheatList("!General", _cheat)];
        }
    }

    // The mark in front puts the entry before all others.
    private void ShowLocaleInMenu() => _cheat?.Title = "!" + Locale;

    private CheatItem.Button Choice(Locale locale) => new(locale.ToString(), () => Set(locale), CheatAction.None);

    private CheatItem.Button SystemChoice() => new("X", () =>
    {
        // Unset has to come first, since Get would otherwise return the stored choice again.
        Language.Unset();
        Set(Language.Get());
    }, CheatAction.None);
}
