using Core.Items;
using Game.Merge;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Extensions;

/// <summary>Makes what is needed on the merge board.</summary>
internal sealed partial class SensiblePlayer
{
    private static IMergeContext Merge => Get<IMergeContext>();

    private bool CloseBoard()
    {
        if (Merge.IsBoardOpen)
        {
            game.Tap("Page/Home");
            return true;
        }

        return false;
    }

    /// <summary>Does the next thing that leads to an item of the board.</summary>
    private void Obtain(ItemReference item, int amount)
    {
        if (Count(item) >= amount)
        {
            CloseBoard();
            return;
        }

        var chain = Merge.Config.GetChain(item)!;
        var lower = chain.Stages.Select(stage => stage.Item).TakeWhile(stage => !stage.Equals(item)).ToList();
        var boards = Get<MergeBoardManager>();
        var pair = lower.Select(stage => boards.GetMergePairPositions(stage, withLocker: false) ?? boards.GetMergePairPositions(stage, withLocker: true))
            .FirstOrDefault(found => found is not null);
        if (pair is not null)
        {
            Think($"merge for {item.AssetName}");
            OnBoard(() => game.Drag(game.PointOf(pair[0].SceneObject), game.PointOf(pair[1].SceneObject)));
        }
        else if (Merge.Record.Board.Values.FirstOrDefault(piece => IsFullOf(piece, chain)) is { } storage)
        {
            Think($"take something for {item.AssetName} out of {storage.Reference.AssetName}");
            OnBoard(() => game.Tap(game.PointOf(Merge.MergeScreen!.Grid.GetCell(storage)!.SceneObject)));
        }
        else
        {
            Gather(item, [.. lower, item]);
        }
    }

    private static bool IsFullOf(MergeItemRecord piece, MergeChainConfig chain) =>
        piece.NotLocked() && piece.GetComponent<StorageItemComponent>() is { Amount: > 0 } storage && chain.ContainsItem(storage.ContentItem);

    /// <summary>Works for pieces that lead to the item.</summary>
    private void Gather(ItemReference wanted, IReadOnlyList<ItemReference> pieces)
    {
        var source = Reachable(Context.Model!.Map!.Entities)
            .Where(thing => pieces.Any(piece => Gives(thing, piece)) && CostOf(thing).All(pack => Merge.Config.GetChain(pack.Reference) is null))
            .MinBy(thing => CostOf(thing).Sum(pack => pack.Amount));
        if (source is null)
        {
            Think("nothing gives " + wanted.AssetName);
            return;
        }

        Use([source]);
    }

    private void OnBoard(Action deed)
    {
        if (!Merge.IsBoardOpen)
        {
            game.Tap("Merge board");
            game.Seconds(0.5);
        }

        deed();
    }
}
