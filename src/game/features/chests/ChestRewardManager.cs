using Core.Common;
using Core.GameState;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Game.Items;
using Game.Location;
using Game.Meta;
using Game.Rewards;
using Game.Tutorial;
using Game.UI;
using PendingRewards = Core.RewardManager.RewardManager;

namespace Game.Expedition.Features;

/// <summary>
/// Opens reward chests for the player, one transaction's after the other. What is in them is promised before the window
/// opens and given when it closes, so each chest is opened once, whenever the game ends.
/// </summary>
public sealed class ChestRewardManager : IDisposable
{
    private readonly CancellationTokenSource _cancellationTokenSource = new();
    private int _unseen;

    /// <summary>Whether the player has a chest into which they are still to look.</summary>
    public bool IsAwaited => _unseen > 0;

    [Inject]
    private PendingRewards RewardManager { get; set; } = null!;

    [Inject]
    private IMergeExpeditionContext Context { get; set; } = null!;

    [Inject]
    private IGameStateHolder StateHolder { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    public void Dispose()
    {
        _cancellationTokenSource.Cancel();
        _cancellationTokenSource.Dispose();
    }

    private static async Flow<List<IPack>> UnpackChest(ConsumablePack chest)
    {
        var item = await chest.Reference.Load<RewardChestItem>()
            ?? throw new InvalidOperationException($"{chest.Reference} is no chest");
        return [.. Enumerable.Range(0, chest.Amount).SelectMany(_ => item.ResolveLoot()).ToList().Group(), chest.Negate()];
    }

    // A chest that comes when the player has just left the place is opened at the next visit.
    private bool IsChest(IPack pack) =>
        pack is ConsumablePack { Amount: > 0 } && Context.Model?.Config.IsRewardChest(pack.Reference) == true;

    /// <summary>
    /// Opens what has come while the player was elsewhere. What the end of the game left behind is opened without a word,
    /// unless its content has been promised already.
    /// </summary>
    [EventHandler(LocationEvent.ENTER)]
    private void OnLocationEnter()
    {
        var chests = Context.Model!.Config.RewardChestItems
            .Select(chest => new ConsumablePack(chest, ItemManager.Get<ConsumablePack>(chest).Amount - RewardManager.GetPrice(chest)))
            .Where(IsChest)
            .ToList();
        if (StateHolder.PrevState == typeof(InitState))
        {
            chests.ForEach(chest => ApplyChestRewardSilently(chest).SafeForget());
        }
        else
        {
            Open(chests, new TransactionContext()).SafeForget();
        }
    }

    private async Flow ApplyChestRewardSilently(ConsumablePack chests)
    {
        for (var i = 0; i < chests.Amount; i++)
        {
            var opened = await UnpackChest(new ConsumablePack(chests.Reference, 1));
            ItemManager.Apply(new Transaction(opened, TransactionSource.REWARD_CHEST));
        }
    }

    [EventHandler(TransactionEvent.COMPLETE)]
    private Flow OnTransactionComplete(Transaction transaction) =>
        Open([.. transaction.Packs.Where(IsChest).Cast<ConsumablePack>()], transaction.Context);

    private async Flow Open(List<ConsumablePack> chests, TransactionContext context)
    {
        if (chests.Count > 0)
        {
            _unseen++;
            using var seen = new Disposable(() => _unseen--);
            using var turn = await Attention.Take(_cancellationTokenSource.Token, Attention.Board);
            var opened = await Flow.WhenAll(chests.Select(UnpackChest));
            await ShowRewardPopup(opened.SelectMany(packs => packs).Group(), context);
        }
    }

    private async Flow ShowRewardPopup(List<IPack> packs, TransactionContext context)
    {
        // Counters wait until the window has closed.
        var closed = new FlowSource();
        packs.ForEach(pack => context.AddAnimationSource(pack.Reference, closed));
        var isMeta = Context is MetaStateContext;
        var key = isMeta ? GameTutorialCommonMarks.RewardChestFree : GameTutorialCommonMarks.RewardChestExpedition;
        var tutorial = ProfileManager.Get<GameTutorialRecord>();
        var isFirst = !tutorial.HasKey(key);
        tutorial.AddKey(key);

        // The chest itself goes.
        var rewards = packs.FindAll(static pack => pack is not ConsumablePack { Amount: <= 0 });
        var model = new RewardChestPopupModel(rewards, isMeta, showBubbles: isFirst);
        model.OnClose += RewardManager.Apply;
        RewardManager.Add(new global::RewardManager.RewardItem(
            new Transaction(packs, TransactionSource.REWARD_CHEST, new AnchorContext().AddPacks(packs))).HeldFor(model));
        try
        {
            await WindowManager.Show(model).HideCompletion;
        }
        finally
        {
            closed.TrySetResult();
        }
    }
}
