/*
 * Events around the merge screen: item info, quest widget, short hints and the inventory popup.
 * Only MergeScreenHintEvent carries data, a text key; with the others the type string is the whole
 * message, so listeners must fetch any details themselves.
 */
namespace Game.Merge.Events;

public sealed class MergeItemInfoEvent(string type) : Event(type)
{
    public const string REQUESTED = "MergeItemInfoEvent.REQUESTED";
    public const string SHOWN = "MergeItemInfoEvent.SHOWN";
}

public sealed class MergeQuestWidgetEvent(string type) : Event(type)
{
    public const string QUESTS_CHANGED = "MergeQuestWidgetEvent.QUESTS_CHANGED";
}

/// <summary>Asks the merge screen to show a short text.</summary>
public sealed class MergeScreenHintEvent(string type, string textKey) : Event(type)
{
    public const string SHOW = "MergeScreenHintEvent.SHOW";

    public string TextKey { get; } = textKey;
}

public sealed class InventoryPopupEvent(string type) : Event(type)
{
    public const string CLOSED = "InventoryPopupEvent.CLOSED";
}
