using Core.Common;
using Core.Events;
using Core.Items;
using Core.UI;
using Core.UI.Components.Window;
using Dialogs;
using Driver;
using Engine.Scenes;
using Game.Expedition;
using Game.Expedition.Entities.Behaviours;
using Game.FlyItems;
using Game.Merge;
using Game.Profile;
using Game.Quests;
using Game.Rewards;

/// <summary>
/// Notes whenever people, a new level or a chest come while the player still has something else to look at, and each quest
/// whose reward isn't seen to fly.
/// </summary>
internal sealed class Spectator(HeadlessHost game) : IEventListener
{
    private static readonly Type[] s_shows = [typeof(DialogWindow), typeof(LevelUpWindow), typeof(RewardChestPopupView)];

    public List<string> Collisions { get; } = [];

    public List<string> SilentRewards { get; } = [];

    /// <summary>How many shows there were.</summary>
    public int Shows { get; private set; }

    public bool IsListenerActive => true;

    public bool IsListenerKilled => false;

    [EventHandler(WindowEvent.SHOW_INITIATION)]
    private void OnShow(Type window, WindowModel model)
    {
        if (s_shows.Contains(window))
        {
            Shows++;
            Collisions.AddRange(FindOthers(model).Select(other => $"{window.Name} and {other} at {game.Clock.RealTime:0.0} s"));
        }
    }

    [EventHandler(TransactionEvent.COMPLETE, Priority = int.MaxValue)]
    private void OnPaid(Transaction transaction)
    {
        if (transaction.Source == QuestConstants.REWARD_SOURCE
            && transaction.Packs.Any(pack => transaction.Context.GetAnimationSources(pack.Reference) is null && !IsOnOpenBoard(pack)))
        {
            SilentRewards.Add($"{transaction.Payload} at {game.Clock.RealTime:0.0} s");
        }
    }

    /// <summary>There, new pieces appear before the player's eyes.</summary>
    private static bool IsOnOpenBoard(IPack pack) =>
        Get<IMergeContext>() is { IsBoardOpen: true } merge && merge.Config.MergeBoard.HasMergeItem(pack.Reference);

    private IEnumerable<string> FindOthers(WindowModel model)
    {
        var place = ContainerContext.Instance.Container!;
        var windows = place.Get<WindowManager>();
        foreach (var other in windows.GetUIComponentsBehaviors<UIComponent>().Where(other => other != windows.Get<UIComponent>(model)))
        {
            yield return other.GetType().Name;
        }

        // A new level or a chest may lie over it.
        if (model is DialogModel && place.Get<IMergeContext>().IsBoardOpen)
        {
            yield return "the board";
        }

        if (LoadedScenes.Current.Find<UIFlyItem>() is not null)
        {
            yield return "a flight";
        }

        if (place.Get<IExpeditionContext>().Model!.Map!.Entities.Any(thing => thing.Behaviour is Cloud { IsDestroying: true }))
        {
            yield return "fog that lifts";
        }

        if (game.TryFind("Taken") is not null)
        {
            yield return "work that is about to begin";
        }

        foreach (var left in Leftovers.Find())
        {
            yield return left;
        }
    }
}
