using Core.Items;

namespace Game.Merge;

/// <summary>
/// Tells everyone how much the player has of each item that a deed on the board has changed: once it is done, and no later
/// than in the same frame.
/// </summary>
public sealed partial class MergeBoardManager : ITick
{
    // What scissors do is saved before they are seen to do it.
    private bool _isCutting;

    public void Tick()
    {
        if (Context.MergeScreen is not null && !_isCutting && Record.HasNews)
        {
            TellChanges();
        }
    }

    /// <summary>Tells at once what else would follow in the next tick; for deeds whose events have an order.</summary>
    private void TellChanges(bool isRestored = false)
    {
        // Whoever hears of one may do the next deed at once.
        while (Record.HasNews)
        {
            var (item, known) = Record.TakeNews();
            var amount = Record.Count(item);

            // Tools and lootboxes are counted where they wait for a place on the board.
            if (amount != known && Config.OwnItems.Contains(item))
            {
                Dispatcher.Dispatch(new ItemEvent(new ConsumablePack(item, known), new ConsumablePack(item, amount)) { IsRestored = isRestored });
            }
        }

        QuestHintManager.UpdateHints();
    }
}
