/*
 * Offers a cheat checkbox backed by a stored preference, where 1 means on. Prepare looks at it
 * once a visit and then sets the limit to int.MaxValue, so a switch in mid-visit waits for the
 * next Prepare.
 */
using Core.Admin.Cheat;
using Engine.Files;

namespace Core.ActionQueue;

public sealed partial class ActionQueue : ICheatProvider
{
    /// <summary>The stored preference that lifts the limit from the next state on.</summary>
    public const string LIMITLESS = "System.ActionQueue.Limitless";

    public IEnumerable<CheatList> Cheats =>
        [new CheatList("!General", new CheatItem.Checkbox("Limitless", IsLimitless, SetLimitless) { Title = "ActionQueue" })];

    private static bool IsLimitless => Preferences.Current.GetInt(LIMITLESS) == 1;

    private static bool SetLimitless(bool value)
    {
        Preferences.Current.Set(LIMITLESS, value ? 1 : 0);
        return value;
    }
}
