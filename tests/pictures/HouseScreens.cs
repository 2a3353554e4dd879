/*
 * Lists the screens of the building windows as steps that run in order in one game. Each step
 * starts from what the one before left open, so none can be moved or left out: the second closes
 * the first window, the third buys in the second, and the last closes both that remain.
 */
using System.Numerics;
using Core.Items;
using Driver;
using Engine.Drawing;
using Game.Buildings;
using Game.Expedition;
using Game.Expedition.Entities;

/// <summary>What the houses at home ask for, beginning and ending at home.</summary>
internal static class HouseScreens
{
    public static IReadOnlyList<Screen> All { get; } =
    [
        new("building", game =>
        {
            // The items are given before the house is tapped, so the window already counts them
            // against the price.
            Get<ItemManager>().Apply(new Transaction([ConsumablePack.Parse("1 Pots4"), ConsumablePack.Parse("1 Bakes3")], TransactionSource.ADMIN));
            TapThing(game, "M_001ML_Cottage_01");
            game.Tap("BuildingPriceItem");
            game.Seconds(0.5);
        }, "M_001ML_Cottage_01"),
        new("building_ruin", game =>
        {
            game.Tap("UpgradeBuildingWindow/Body/Close");
            game.Seconds(1);
            // Opens the window through the controller by the entity's number, with no tap on the
            // map.
            Get<UpgradeBuildingController>().ShowUpgradePopup(Find("M_001ML_Orders_01").InstanceId);
            game.Seconds(1);
        }, "building.restore.title"),
        new("building_buy", game =>
        {
            game.Tap("Main/Buy");
            game.Seconds(1);
        }, "buy.confirm.title"),
        new("building_home", game =>
        {
            game.Tap("BuyConfirmationPopup/Body/Close");
            game.Seconds(1);
            game.Tap("UpgradeBuildingWindow/Body/Close");
            game.Seconds(1);
        }),
    ];

    private static void TapThing(HeadlessHost game, string blueprint)
    {
        var thing = Find(blueprint);
        // Aims 0.8 world units above the entity's position, so a house at height 3 is tapped at
        // 3.8, and then turns that point into pixels.
        game.Tap(Vector2.Transform(new Vector2(thing.WorldPosition.X, thing.WorldPosition.Y + 0.8f), Camera.Main!.View.ToPixels));
        game.Seconds(1);
    }

    /// <summary>
    /// First throws when the map has no such entity, so a wrong id stops the run at once.
    /// </summary>
    private static IEntity Find(string blueprint) =>
        Get<IExpeditionContext>().Model!.Map!.Entities.First(entity => entity.EntityConfig.Id == blueprint);
}
