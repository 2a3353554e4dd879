using Core.Items;
using Core.UI.Components.Window;
using Game.Items;
using Game.Profile.Analytics;
using Game.Profile.Events;
using PendingRewards = Core.RewardManager.RewardManager;
using RewardItem = RewardManager.RewardItem;

namespace Game.Profile;

/// <summary>One step up. The level rises when its window opens; gifts and experience change hands when it closes.</summary>
public sealed class LevelUpWindowModel() : WindowModel(LevelUpWindow.Address)
{
    [Inject]
    private PlayerController PlayerController { get; set; } = null!;

    [Inject]
    private LevelBalanceConfig LevelBalanceConfig { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    [Inject]
    private RechargeManager RechargeManager { get; set; } = null!;

    [Inject]
    private PendingRewards RewardManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private LevelUpTracker LevelUpTracker { get; set; } = null!;

    public int ResultExperience { get; private set; }

    public int NextLevelExperience { get; private set; }

    public int EndLevel { get; private set; }

    public IReadOnlyList<ConsumablePack> ConsumablePacks { get; private set; } = [];

    /// <summary>The energy and whatever else the player has got back with the new level; nothing if none was missing.</summary>
    public IReadOnlyList<ConsumablePack> Refilled { get; private set; } = [];

    public IReadOnlyList<PermanentReward> PermanentRewards { get; private set; } = [];

    /// <summary>
    /// Reads what the step is about. Only now: another window may have raised the level since this one was queued.
    /// </summary>
    public void Prepare()
    {
        var level = PlayerController.PlayerRecord.Level;
        var step = LevelBalanceConfig.LevelConfigs[level];
        ResultExperience = PlayerController.Experience;
        NextLevelExperience = step.Experience;
        EndLevel = level + 1;
        ConsumablePacks = step.ConsumablePacks;
        PermanentRewards = step.PermanentRewards;
    }

    public void ChangeLevel()
    {
        PlayerController.PlayerRecord.Level = EndLevel;
        Refilled = RechargeManager.RefillAll(new TransactionContext { IsShownLater = true });

        var price = new ConsumablePack(ItemConfig.Experience, -NextLevelExperience);
        var context = new AnchorContext();
        var transaction = new Transaction([.. ConsumablePacks, price], TransactionSource.LEVEL_UP, context);
        context.AddPacks(transaction.Packs);
        RewardManager.Add(new RewardItem(transaction).HeldFor(this));

        Dispatcher.Dispatch(new LevelOfProfileEvent(ResultExperience, EndLevel));
        LevelUpTracker.TrackEvent(LevelUpTracker.LEVEL_UP_ACTION, EndLevel, transaction.Payload);
    }

    /// <summary>Hands out the gifts and takes the experience.</summary>
    public void Finish() => RewardManager.Apply();
}
