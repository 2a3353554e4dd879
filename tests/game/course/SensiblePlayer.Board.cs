using Core.Items;
using Engine.Input;
using Game.Kovra;
using Game.Merge;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Extensions;

/// <summary>Makes what is needed on the merge board.</summary>
internal sealed partial class SensiblePlayer
{
    // A field gives several pieces at once.
    private const int Crowd = 10;

    private static IMergeContext Merge => Get<IMergeContext>();

    private bool CloseBoard()
    {
        if (Merge.IsBoardOpen)
        {
            game.Press(Key.Escape);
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
        else if (MakeRoom())
        {
            // One thing after the other.
        }
        else if (Merge.Record.Board.Values.FirstOrDefault(piece => IsFullOf(piece, chain)) is { } storage)
        {
            Think($"take something for {item.AssetName} out of {storage.Reference.AssetName}");
            OnBoard(() => game.Tap(game.PointOf(Merge.MergeScreen!.Grid.GetCell(storage)!.SceneObject)));
        }
        else
        {
            LookFor(item);
        }
    }

    private static bool IsFullOf(MergeItemRecord piece, MergeChainConfig chain) =>
        piece.NotLocked() && piece.GetComponent<StorageItemComponent>() is { Amount: > 0 } storage && chain.ContainsItem(storage.ContentItem);

    /// <summary>When hardly anything new would fit onto the board: takes a bonus, or merges whatever can be merged.</summary>
    private bool MakeRoom()
    {
        var pieces = Merge.Record.Board.Values.ToList();
        if (pieces.Count + Crowd < MergeRecord.BoardSize.X * MergeRecord.BoardSize.Y)
        {
            return false;
        }

        if (pieces.FirstOrDefault(piece => piece.NotLocked() && Merge.Config.GetChain(piece.Reference) is MergeBonusChainConfig) is { } bonus)
        {
            Think("take " + bonus.Reference.AssetName);
            for (var taps = 0; taps < 2; taps++)
            {
                OnBoard(() => game.Tap(game.PointOf(Merge.MergeScreen!.Grid.GetCell(bonus)!.SceneObject)));
                game.Seconds(0.3);
            }

            return true;
        }

        var boards = Get<MergeBoardManager>();
        if (Merge.Config.MergeBoard.Chains.SelectMany(chain => chain.Stages.SkipLast(1))
            .Select(stage => boards.GetMergePairPositions(stage.Item, withLocker: false))
            .FirstOrDefault(found => found is not null) is not { } pair)
        {
            return false;
        }

        Think("make room");
        OnBoard(() => game.Drag(game.PointOf(pair[0].SceneObject), game.PointOf(pair[1].SceneObject)));
        return true;
    }

    /// <summary>Fills a factory of the board, waits, and takes what it has made.</summary>
    private void Bake(MergeFactoryRecipe recipe)
    {
        var factory = Merge.Record.Board.Values.First(piece => piece.NotLocked() && piece.HasComponent<FactoryItemComponent>());
        var oven = factory.GetComponent<FactoryItemComponent>()!;
        var place = Merge.MergeScreen!.Grid.GetCell(factory)!.SceneObject;
        if (oven.IsCrafting)
        {
            Think("wait for " + recipe.Result.AssetName);
            game.Clock.Advance(oven.TimeLeft);
        }
        else if (oven.IsFinished)
        {
            Think("take " + recipe.Result.AssetName);
            OnBoard(() => game.Tap(game.PointOf(place)));
        }
        else
        {
            var next = recipe.Ingredients.First(pack => oven.Ingredients.Count(pack.Reference.Equals) < pack.Amount).Reference;
            if (Merge.Record.Board.Values.FirstOrDefault(piece => piece.NotLocked() && piece.Reference.Equals(next)) is { } found)
            {
                Think($"give {next.AssetName}");
                OnBoard(() => game.Drag(game.PointOf(Merge.MergeScreen.Grid.GetCell(found)!.SceneObject), game.PointOf(place)));
            }
            else
            {
                Obtain(next, 1);
            }
        }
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
