/*
 * Looks up, for each location with a map, the tasks of the quests its assets list, and reports a
 * task whose piece is missing from the board there but found on another. GetPiece picks the piece
 * out of the task, and HasPiece asks a board for it.
 */
using Core.Items;
using Engine.Assets;
using Game.Expedition;
using Game.Merge.Configs;
using Game.Quests.Tasks;

namespace Game.Quests;

/// <summary>Finds quests that ask for a piece which only the boards of other places have.</summary>
public sealed class QuestItemsCanBeHad : IContentRule
{
    public void Check(ContentCheck content)
    {
        var places = content.Find<MergeExpeditionConfig>().Select(found => found.Value).ToList();
        // Locations list quests by reference, so the tasks are keyed that way. Two configs with
        // equal references would make ToDictionary throw.
        var tasks = content.Find<QuestConfig>().ToDictionary(found => found.Value.Reference, found => (found.Value.Task, found.Place));
        foreach (var location in places.Where(location => location.Map is not null))
        {
            foreach (var quest in AssetStore.Current.LoadNow<ExpeditionAssetsConfig>(location.Map!)?.Quests ?? [])
            {
                // A quest without a config, a task without a piece, and a piece that no board has
                // are all passed over.
                if (tasks.TryGetValue(quest.Reference, out var asked)
                    && GetPiece(asked.Task) is { } piece
                    && !HasPiece(location, piece)
                    && places.Exists(other => HasPiece(other, piece)))
                {
                    content.Fail(asked.Place, $"the board of {location.ID} never has {piece.AssetName}");
                }
            }
        }
    }

    private static bool HasPiece(MergeExpeditionConfig location, ItemReference piece) =>
        location.MergeBoard is { } board && board.GetChain(piece) is not null;

    /// <summary>
    /// Any other kind of task gives null and isn't checked; a new kind that asks for a piece needs
    /// its own case here.
    /// </summary>
    private static ItemReference? GetPiece(QuestTaskConfig? task) => task switch
    {
        ItemCountTaskConfig count => count.Reference,
        ItemAddedTaskConfig added => added.Reference,
        _ => null,
    };
}
