/*
 * Collects contradictions between the screen and the state of the game, each as a line of text; an
 * empty result means that none was found. FindLies is the way in: it needs a container with a
 * quest manager still in use, then runs the checks for quests, counters, orders, texts and the
 * board one after another. Their results are put in a list at once, so they describe the moment of
 * the call and not that of a later enumeration.
 */
using System.Text.RegularExpressions;
using Core.Common;
using Core.Common.Extensions;
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Driver;
using Engine.Injection;
using Engine.Scenes;
using Engine.Text;
using Game.OrderBoard.Controller;
using Game.OrderBoard.UI;
using Game.Quests;
using Game.Quests.Tasks;
using Game.UI;

/// <summary>Compares what the player sees with what is so. Whatever moves may lag behind.</summary>
internal static partial class Sight
{
    /// <summary>What isn't true at the moment.</summary>
    public static IEnumerable<string> FindLies(HeadlessHost game) =>
        ContainerContext.Instance.Container is { } place && place.Find<QuestManager>() is { IsDisposed: false } quests
            ? [.. OfQuests(quests), .. OfCounters(game, place), .. OfOrders(place), .. OfTexts(), .. OnBoard(place)]
            : [];

    /// <summary>
    /// A quest that counts items must complete once the count is reached: one that is active and
    /// still open at 5 of 5 is reported. Those not yet activated may have enough already.
    /// </summary>
    private static IEnumerable<string> OfQuests(QuestManager quests) =>
        from quest in quests.Quests
        where quest.Task is ItemCountTaskModel { Activation.IsCompleted: true, Completion.IsCompleted: false } task
            && task.CurrentCount >= task.TargetCount
        select $"{quest} still waits for what the player has";

    // What a window gives is counted when it has closed, and what work gives when somebody has come and done it.
    private static IEnumerable<string> OfCounters(HeadlessHost game, Container place) =>
        place.Get<WindowManager>().HasActive || game.TryFind("Taken") is not null
        ? []
        : from counter in Seen<Widget>()
          where counter is not LevelWidget
          let number = counter.SceneObject.GetInChildren<BurstAnimator>()!
          let seen = number.Text!.Text
          let real = place.Get<ItemManager>().Get<ConsumablePack>(counter.Item).Amount.ToNumberGroups() + number.Ending
          where seen != real
          select $"{seen} {counter.Item.AssetName} instead of {real}";

    /// <summary>
    /// Works out the price of the missing items and the stock of each item anew, and reports a card
    /// if either differs from what its model holds. Without an active order board there is nothing
    /// to compare.
    /// </summary>
    private static IEnumerable<string> OfOrders(Container place) => place.Find<OrderBoardController>() is not { IsActive: true } orders
        ? []
        : from card in Seen<OrderCardViewBase>()
          let order = card.Model
          where order.OrderCost != orders.GetPriceOfMissing(order.OrderRecord.ItemRequirements)
              || order.ItemRequirements.Any(item => item.IsInStock != orders.IsInStock(item.Pack))
          select $"the order of {string.Join(", ", order.ItemRequirements.Select(item => $"{item.Pack.Reference.AssetName} ({item.IsInStock})"))} for {order.OrderCost}";

    /// <summary>
    /// Reports a label that shows nothing but a key, such as "quest.tom", or has an unfilled place
    /// like "{0}" anywhere in it. A key without a dot isn't noticed.
    /// </summary>
    private static IEnumerable<string> OfTexts() =>
        from label in Seen<Label>() where RawText().IsMatch(label.Text) select $"the text {label.Text}";

    /// <summary>
    /// Leaves out components that are switched off or lie under something inactive, as the player
    /// can't see them and they may be out of date.
    /// </summary>
    private static IEnumerable<T> Seen<T>()
        where T : Component => LoadedScenes.Current.FindAll<T>().Where(component => component.IsActiveAndEnabled);

    // A key without a text, or a place for a number without one.
    [GeneratedRegex(@"^[a-z_]+(\.[A-Za-z0-9_]+)+$|\{\d")]
    private static partial Regex RawText();
}
