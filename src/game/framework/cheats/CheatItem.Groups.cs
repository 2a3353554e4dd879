/*
 * Lets entries nest: a group copies the given entries into its own list and inherits the Execute
 * that does nothing and answers None.
 */
namespace Core.Admin.Cheat;

public partial class CheatItem
{
    /// <summary>Entries that stand together; each runs on its own.</summary>
    public class Group(string widget, params IEnumerable<CheatItem> cheats) : CheatItem(widget)
    {
        public List<CheatItem> Cheats { get; } = [.. cheats];
    }

    public sealed class GroupH(params IEnumerable<CheatItem> cheats) : Group("GroupH", cheats);

    public sealed class GroupV(params IEnumerable<CheatItem> cheats) : Group("GroupV", cheats);
}
