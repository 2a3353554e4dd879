/*
 * Offers to bring back a discarded item through a sentence and a button. The panel restores
 * nothing itself: a click sends an undo event, unless the tutorial lock holds the interface.
 */
using Game.Look;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>Lets the player bring back what has just been thrown away.</summary>
public sealed class MergeUndoItemInfo : Component, IMergeItemInfo
{
    public MergeItemRecord Item
    {
        set => UpdateItem(value);
    }

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Undo");
        panel.Sentence("ui.merge.item.info.undo");
        // Comes before the button, which needs this instance for its click handler.
        var info = panel.Element.Add(new MergeUndoItemInfo());
        panel.WidePlace("Bring back").GoldButton("ui.merge.item.undo", info.UndoItem, InfoPanels.WIDE, InfoPanels.HIGH);
        return panel;
    }

    /// <summary>
    /// Sentence and button are the same for every item, so nothing is read from it.
    /// </summary>
    public void UpdateItem(MergeItemRecord item)
    {
    }

    private void UndoItem()
    {
        if (!UITutorialLocker.Check())
        {
            Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.UNDO, null));
        }
    }
}
