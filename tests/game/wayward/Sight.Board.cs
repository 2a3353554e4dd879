/*
 * Compares the open merge board with the records behind it, and yields a line of text for each
 * difference. OnBoard covers the cells and the cards and only reads. FindWrongMarks is separate
 * because it has the hints updated, which can change the marks. With no board open, both give
 * nothing.
 */
using Core.Common;
using Core.UI.StateView;
using Engine.Injection;
using Game.Merge;
using Game.Merge.UI;
using Game.Quests;
using Game.UI;

/// <summary>The merge board, and the cards beside it.</summary>
internal static partial class Sight
{
    /// <summary>
    /// Null while there is no container, no merge context in it, or the board is closed.
    /// </summary>
    private static MergeScreen? OpenBoard =>
        ContainerContext.Instance.Container?.Find<IMergeContext>() is { IsBoardOpen: true } merge ? merge.MergeScreen : null;

    /// <summary>Has the board mark anew what quests want. Nothing may change by that.</summary>
    public static IEnumerable<string> FindWrongMarks()
    {
        if (OpenBoard is { } screen)
        {
            // Has to be read before the update, which may overwrite the marks. As this is an
            // iterator, nothing happens until the result is enumerated.
            var marked = Marks(screen);
            Get<MergeQuestHintManager>().UpdateHints();
            if (Marks(screen) is var wanted && wanted != marked)
            {
                yield return $"the marks on [{marked}] instead of [{wanted}]";
            }
        }
    }

    private static IEnumerable<string> OnBoard(Container place) =>
        OpenBoard is { } screen ? [.. OfCells(place, screen), .. OfCards(place)] : [];

    private static IEnumerable<string> OfCells(Container place, MergeScreen screen)
    {
        // Throws if two pieces claim the same position.
        var pieces = place.Get<IMergeContext>().Record.Board.Values.ToDictionary(piece => piece.Position);
        // A cell is wrong if it holds another item than the record, or the right one with its
        // content hidden. An empty cell without a piece is fine, as both are null.
        return from cell in screen.Grid.Cells
               let piece = pieces.GetValueOrDefault(cell.Position)
               where cell.Item != piece || (piece is not null && !cell.Transform.Find("Stand/Content")!.SceneObject.IsActive)
               select $"{cell.Item?.Reference.AssetName ?? "nothing"} at {cell.Position}, where there is {piece?.Reference.AssetName ?? "nothing"}";
    }

    private static IEnumerable<string> OfCards(Container place)
    {
        // A lookup gives an empty list for a task without visible goals, so such a card is written
        // with empty brackets instead of throwing.
        var goals = Seen<MergeQuestGoalItemView>().Select(view => view.Model).ToLookup(goal => goal.TaskModel);
        var seen = Write(Seen<MergeQuestWidget>().Select(card => card.Model), task => goals[task]);
        var wanted = Write(place.Get<MergeBoardManager>().GetFilteredQuests(), place.Get<MergeQuestGoals>().Get);
        return seen == wanted ? [] : [$"the cards of {seen} instead of {wanted}"];
    }

    /// <summary>
    /// Writes tasks as "name (item 1/3, item 0/2)". The tasks are sorted, so the order of the cards
    /// doesn't matter, but that of the goals in a card does.
    /// </summary>
    private static string Write(IEnumerable<IQuestTaskModel> tasks, Func<IQuestTaskModel, IEnumerable<MergeQuestGoalItemModel>> goals) =>
        string.Join(" and ", tasks.Select(task =>
            $"{task.Reference.AssetName} ({string.Join(", ", goals(task).Select(goal => $"{goal.Item.AssetName} {goal.Current}/{goal.Total}"))})").Order());

    /// <summary>
    /// Names follow the order of the children, so equal marks give equal strings.
    /// </summary>
    private static string Marks(MergeScreen screen) => string.Join(' ', screen.Grid.Transform.Find("Ground")!.Children
        .Where(ground => ground.SceneObject.Get<StateViewContainer>()!.State == MergeBoardCell.HIGHLIGHT)
        .Select(ground => ground.SceneObject.Name));
}
