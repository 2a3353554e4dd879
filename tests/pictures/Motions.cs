using System.Numerics;
using Core.Items;
using Driver;
using Engine.Drawing;
using Game.FlyItems;
using SkiaSharp;

/// <summary>Motions that must feel good: where one sees them, how long they take, and the way there from the one before.</summary>
internal static class Motions
{
    public static IReadOnlyList<(string Name, SKRectI Part, int Pictures, Action<HeadlessHost> Start)> All { get; } =
    [
        ("motion_rewards", new SKRectI(300, 0, 1300, 700), 20, game =>
        {
            game.Until(() => game.Services.Question is not null);
            game.Services.Answer(0);
            game.Until(() => game.TryFind("InitialLoadingScreen") is null);
            game.Seconds(1);
            var chest = new Vector3(Camera.Main!.ScreenToWorld(new Vector2(1020, 520)), 0);
            var coins = new ConsumablePack(Screens.Get<Game.Items.ItemConfig>().Coin, 12);
            Screens.Get<ItemManager>().Apply(new Transaction(coins, "picture", new LocationTransactionContext(chest)));
        }),
        ("motion_merge", new SKRectI(640, 90, 940, 390), 15, game =>
        {
            game.Seconds(2);
            game.Tap("Merge board");
            game.Seconds(1);
            game.Drag("Cells/2,1", "Cells/4,1");
        }),
    ];
}
