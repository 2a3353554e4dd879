using Core.UI.Components.Window;
using Game.HardHints;
using Game.Kovra;
using Game.Merge.Events;

namespace Game.Merge;

/// <summary>Closes a hint about a bonus item when the player has used one, has thrown something away, or turns to something else.</summary>
public sealed class BonusItemConsumedTrigger : HardHintEventTrigger
{
    [EventHandler(MergeEvent.BONUS_ITEM_CONSUMED)]
    [EventHandler(MergeItemEvent.TRASHED)]
    [EventHandler(MergeScreenEvent.HIDE)]
    [EventHandler(WindowEvent.SHOW_INITIATION)]
    private void OnDone() => Trigger();
}
