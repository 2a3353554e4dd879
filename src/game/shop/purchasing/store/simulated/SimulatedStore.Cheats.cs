/*
 * Lets a tester choose how the next purchase ends and whether the store says it is reachable. Sell
 * resets Next when it starts, so a choice holds for one purchase.
 */
using Core.Admin.Cheat;

namespace Core.Purchasing.Store;

// What goes wrong in real stores.
public sealed partial class SimulatedStore : ICheatProvider
{
    public IEnumerable<CheatList> Cheats =>
    [
        new("Purchasing", new CheatItem.GroupV(
            new CheatItem.Dropdown($"{Next}", Enum.GetNames<Outcome>(), SetNext),
            new CheatItem.Checkbox("Reachable", IsReachable, reachable => IsReachable = reachable)) { Title = "Next purchase" }),
    ];

    private string SetNext(string outcome)
    {
        Next = Enum.Parse<Outcome>(outcome);
        return outcome;
    }
}
