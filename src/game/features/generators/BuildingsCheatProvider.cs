/*
 * Offers a button that fills every generator in the current record that isn't full yet. The list
 * of cheats is built at the first request and kept.
 */
using Core.Admin.Cheat;
using Core.Common.Scopes;
using Game.Expedition.Features;

namespace Game.Expedition.Cheats;

/// <summary>A page of the developer menu that lets generators fill.</summary>
public sealed class BuildingsCheatProvider(IMergeExpeditionContext context, ResourceGeneratorManager resourceGeneratorManager)
    : ICheatProvider
{
    public IEnumerable<CheatList> Cheats =>
        field ??= [new CheatList("Buildings", [new CheatItem.Button("Complete All Generators", CompleteAllGenerators)])];

    private void CompleteAllGenerators()
    {
        // The ids are copied before the loop, because completing a timer may change the dictionary
        // they come from.
        using var scope = ListScope<int>.Create(out var ids);
        ids.AddRange(context.Model!.Record.GeneratorRecord.GeneratorItems.Keys);
        foreach (var id in ids.Where(id => !resourceGeneratorManager.IsFull(id)))
        {
            resourceGeneratorManager.ForceCompleteTimer(id);
        }
    }
}
