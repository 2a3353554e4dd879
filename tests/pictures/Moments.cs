/*
 * Films rewards and first sights as strips of small pictures, to see whether one thing is over
 * before the next begins. The arrival and two lamps each get a game of their own; the rest plays
 * in one long session that passes from the first island to the home and its merge board. Start
 * brings a host to the first playable state, Use sets off what a payment would, and Film records
 * what follows. Windows are awaited with Until, because they come in their own time.
 */
using Core.GameState;
using Core.Items;
using Core.UI.Components.Window;
using Driver;
using Engine.Platform;
using Game;
using Game.Expedition;
using Game.Expedition.Features.Interaction;
using Game.Map.ExpeditionComplete;
using Game.Meta;
using Game.OrderBoard.Controller;
using Game.TamselECS;
using Game.UI.Transition;
using Shared.TaskUtils;
using SkiaSharp;

/// <summary>What the player has worked for, four pictures a second: each must be seen before the next thing comes.</summary>
internal static class Moments
{
    private static readonly SKRectI s_screen = new(0, 0, 1600, 900);

    public static void Save(string folder)
    {
        // These three close their games before the long session starts, which matters because
        // Application.Current and Get reach the running game through static members.
        SaveArrival(folder);
        SaveLamp(folder, "home", "M_001ML", "HomeLight1");
        SaveLamp(folder, "tree", "P_002MM", "LampTree1");
        using var game = Start(Story.StartWithout);
        game.Until(() => game.TryFind("InitialLoadingScreen") is null);
        game.Seconds(1);
        // A negative count takes sixty energy from the player before anything is filmed.
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("-60 Energy"), "picture"));
        foreach (var (name, tag) in new[] { ("wreck", "Wreck"), ("pool", "FirstPool"), ("roof", "Shelter1"), ("beacon", "Beacon1") })
        {
            Use(tag);
            Film(name, 30);
        }

        Islands.LiftFog();
        // Comes after LiftFog, so that no cloud covers the lamp.
        Use("Light1");
        Film("lamp_reef", 30, frames: 12);

        // Nothing here opens this window: it follows from what was used above.
        game.Until(() => game.CanTap("LevelUpWindow/Continue"));
        game.Seconds(1);
        game.SavePicture(Path.Combine(folder, "moment_level.png"));
        game.Tap("LevelUpWindow/Continue");
        Film("level_taken", 15, frames: 8);
        // Shows the window directly, so the island need not really be completed.
        Get<WindowManager>().Show(new ExpeditionCompleteModel("P_001PE"));
        game.Seconds(1.5);
        game.Tap("ExpeditionCompleteWindow/Continue");
        Film("island_taken", 15, frames: 8);
        Get<IGameStateManager>().Enter<MetaState, DefaultTransition>().SafeForget();
        game.Seconds(4);
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("1 PorchChest"), "picture"));
        game.Until(() => game.CanTap("RewardChestPopup/Body/Open"));
        game.Seconds(1);
        // Escape does the work of the Open button here: the window stays, and its Take button is
        // tapped after the picture.
        game.Press(Engine.Input.Key.Escape);
        game.Seconds(2);
        game.SavePicture(Path.Combine(folder, "moment_chest.png"));
        game.Tap("RewardChestPopup/Body/Take");
        Film("chest_taken", 15, frames: 8);
        SaveOnBoard();

        // There the counters are those of the board.
        void SaveOnBoard()
        {
            // Marks the order board as paid for, so that there are orders to work with after the
            // wait.
            Get<IEcsController>().GetEntity(Orders.Board).Add<InteractionVerified>();
            game.Seconds(4);
            var orders = Get<OrderBoardController>();
            // Gives just what the first order asks for, which makes its Give button usable.
            Get<ItemManager>().Apply(new Transaction(orders.Orders[0].ItemRequirements, TransactionSource.ADMIN));
            // With two orders already counted, the one given below brings up OrdersRewardScreen,
            // for which the code waits.
            orders.OrderBoardRecord.StreakOrdersCount = 2;
            game.Seconds(1);
            game.Tap("Merge board");
            game.Seconds(1);
            game.Tap("Tasks/Content/Orders/Order/Button/Give");
            Film("order_given", 15, frames: 8);
            game.Until(() => game.CanTap("OrdersRewardScreen/Body/Take"));
            game.Seconds(1);
            game.Tap("OrdersRewardScreen/Body/Take");
            Film("orders_taken", 15, frames: 8);
            game.Tap("Coins/More");
            game.Seconds(1);
            game.Tap("bank.picnic/Buy");
            game.Until(() => game.Services.Question is not null);
            // Answers the question of the purchase with 1, after which the reward window comes;
            // the question at the start of a game takes 0.
            game.Services.Answer(1);
            game.Until(() => game.CanTap("BankRewardPopup/Body/Take"));
            game.Seconds(1);
            game.Tap("BankRewardPopup/Body/Take");
            Film("purchase_taken", 15, frames: 8);
        }

        // Thirty pictures at 15 frames apart cover 450 frames, while fifteen at 8 apart cover 120,
        // so quick rewards are seen in finer steps. A scale of 0.25 turns 1600 by 900 into 400 by
        // 225.
        void Film(string name, int pictures, int frames = 15) =>
            Strip.Save(game, Path.Combine(folder, $"moment_{name}.png"), s_screen, pictures, frames, scale: 0.25f);
    }

    /// <summary>The very first sight of the game.</summary>
    private static void SaveArrival(string folder)
    {
        using var game = Start(() => GameProgram.Start());
        // Filmed as soon as Start returns, with no wait for the loading screen to go, since that
        // is part of the sight.
        Strip.Save(game, Path.Combine(folder, "moment_arrival.png"), s_screen, pictures: 20, frames: 8, scale: 0.25f);
    }

    /// <summary>A lamp shines for the first time.</summary>
    private static void SaveLamp(string folder, string name, string place, string tag)
    {
        using var game = Start(Story.StartWithout);
        Islands.Enter(game, place);
        Islands.LiftFog();
        Use(tag);
        Strip.Save(game, Path.Combine(folder, $"moment_lamp_{name}.png"), s_screen, pictures: 30, frames: 12, scale: 0.25f);
    }

    /// <summary>
    /// The caller owns the host and must dispose it. When it returns, the game is in CoreState, but
    /// the loading screen may still be up.
    /// </summary>
    private static HeadlessHost Start(Action start)
    {
        var game = new HeadlessHost(start);
        game.Until(() => game.Services.Question is not null);
        game.Services.Answer(0);
        game.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == "CoreState");
        return game;
    }

    /// <summary>As if the player had paid for the first thing with this tag, and for all that are like it.</summary>
    private static void Use(string tag)
    {
        // Copied first, so that what the component sets off may change the map. A tag that nothing
        // carries is no error: the loop then does nothing.
        foreach (var thing in Get<IExpeditionContext>().Model!.Map!.Entities.Where(entity => entity.Tags.Contains(tag)).ToArray())
        {
            Get<IEcsController>().GetEntity(thing.InstanceId).Add<InteractionVerified>();
        }
    }
}
