using Core.ActionQueue;
using Core.Items;
using Core.PlayerProfile;
using Game.Profile.Events;
using Game.UI.Queue;

namespace Game.Profile;

/// <summary>Watches the player's experience, and opens the level-up window when it is enough.</summary>
public sealed class PlayerController : IQueueActionProducer
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private QueueWindowManager QueueWindowManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private LevelBalanceConfig LevelBalanceConfig { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    public PlayerRecord PlayerRecord => field ??= ProfileManager.Get<PlayerRecord>();

    public int Experience => ItemManager.Get<ConsumablePack>(ItemConfig.Experience).Amount;

    private IReadOnlyList<LevelConfig> Levels => LevelBalanceConfig.LevelConfigs;

    public bool CanLevelUp() =>
        PlayerRecord.Level < Levels.Count && Experience >= Levels[PlayerRecord.Level].Experience;

    /// <summary>For developers: puts the player right before this level, which the level-up window then brings.</summary>
    public int ProvideLevel(int level)
    {
        if (level < 1 || level >= Levels.Count)
        {
            return level;
        }

        PlayerRecord.Level = level - 1;
        var missing = Levels[level].Experience - Experience;
        ItemManager.Apply(new Transaction(new ConsumablePack(ItemConfig.Experience, missing), TransactionSource.ADMIN));
        Dispatcher.Dispatch(new LevelOfProfileEvent(0, level));
        ShowLevelUpWindow();
        return level;
    }

    /// <summary>A level reached between two places, or right before the game ended, is celebrated in the next one.</summary>
    public Flow Produce(Type? previous, Type current)
    {
        if (CanLevelUp())
        {
            ShowLevelUpWindow();
        }

        return Flow.Completed;
    }

    [Inject]
    private void Install() => ActionQueue.Install(this);

    [EventHandler(TransactionEvent.COMPLETE)]
    private void OnTransaction(Transaction transaction)
    {
        if (transaction.Packs.Any(pack => pack is ConsumablePack && pack.Reference.Equals(ItemConfig.Experience)) && CanLevelUp())
        {
            ShowLevelUpWindow();
        }
    }

    // A level reached twice is asked for twice, but by the second window's turn the player may have less.
    private void ShowLevelUpWindow() => QueueWindowManager.Show(Container.Create<LevelUpWindowModel>(), float.MaxValue, CanLevelUp);
}
