using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Game.Items;
using Game.Location;
using Game.Merge;
using Game.Meta;
using Game.Profile;
using Game.Rewards;
using Game.Tutorial;
using PendingRewards = Core.RewardManager.RewardManager;

namespace Game.Expedition.Features;

/// <summary>
/// Opens reward chests for the player, one transaction's after the other. What is in them is promised before the window
/// opens and given when it closes, so each chest is opened once, whenever the game ends.
/// </summary>
public sealed class ChestRewardManager : IDisposable
{
    private const float Pause = 0.2f;

    // A flight that is broken off never arrives.
    private const float LongestFlight = 3;

    private readonly Queue<Transaction> _waiting = [];
    private readonly CancellationTokenSource _cancellationTokenSource = new();

    [Inject]
    private PendingRewards RewardManager { get; set; } = null!;

    [Inject]
    private IMergeExpeditionContext Context { get; set; } = null!;

    [Inject]
    private IMergeContext MergeContext { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private PlayerController PlayerController { get; set; } = null!;

    /// <summary>Whether the player is about to see what they got, or looks at it. People talk about it afterwards.</summary>
    public bool IsOpening { get; private set; }

    private bool IsScreenFree => !WindowManager.HasActive && !MergeContext.IsBoardOpen && !PlayerController.IsLevelComing;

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

    /// <summary>Opens without a word what is left from last time, unless its content has been promised already.</summary>
    [EventHandler(LocationEvent.ENTER)]
    private void OnLocationEnter()
    {
        foreach (var chest in Context.Model!.Config.RewardChestItems)
        {
            var amount = ItemManager.Get<ConsumablePack>(chest).Amount + RewardManager.GetPending(chest);
            if (amount > 0)
            {
                ApplyChestRewardSilently(chest, amount).SafeForget();
            }
        }
    }

    private async Flow ApplyChestRewardSilently(ItemReference chest, int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            ItemManager.Apply(new Transaction(await UnpackChest(new ConsumablePack(chest, 1)), TransactionSource.REWARD_CHEST));
        }
    }

    [EventHandler(TransactionEvent.COMPLETE)]
    private void OnTransactionComplete(Transaction transaction)
    {
        if (transaction.Packs.Any(IsChest))
        {
            _waiting.Enqueue(transaction);
            OpenWaiting().SafeForget();
        }
    }

    private async Flow OpenWaiting()
    {
        if (IsOpening)
        {
            return;
        }

        IsOpening = true;
        var token = _cancellationTokenSource.Token;
        while (!token.IsCancellationRequested && _waiting.TryDequeue(out var transaction))
        {
            try
            {
                await ShowRewardPopup(transaction, token);
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                Log.Exception(error);
            }
            catch (OperationCanceledException)
            {
                // Its window was broken off, or the player leaves.
            }
        }

        IsOpening = false;
    }

    private async Flow ShowRewardPopup(Transaction transaction, CancellationToken token)
    {
        await Flow.NextFrame(token);
        if (transaction.Context.AnimationSource is { } presentation)
        {
            await presentation.Flow.AttachToken(token);
        }

        var chests = transaction.Packs.Where(IsChest).Cast<ConsumablePack>().ToList();
        var flights = chests.Select(chest => transaction.Context.GetAnimationSource(chest.Reference));
        await Flow.WhenAny([.. flights, Flow.Delay(LongestFlight, token)]).AttachToken(token);
        while (!IsScreenFree)
        {
            await Flow.WaitUntil(() => IsScreenFree, token);
            await Flow.Delay(Pause, token);
        }

        var opened = await Flow.WhenAll(chests.Select(UnpackChest));
        await ShowRewardPopup(opened.SelectMany(packs => packs).Group(), transaction);
    }

    private async Flow ShowRewardPopup(List<IPack> packs, Transaction initialTransaction)
    {
        // Counters wait until the window has closed.
        var closed = new FlowSource();
        packs.ForEach(pack => initialTransaction.Context.AddAnimationSource(pack.Reference, closed));
        RewardManager.Add(new global::RewardManager.RewardItem(
            new Transaction(packs, TransactionSource.REWARD_CHEST, new AnchorContext().AddPacks(packs))));

        var isMeta = Context is MetaStateContext;
        var key = isMeta ? GameTutorialCommonMarks.RewardChestFree : GameTutorialCommonMarks.RewardChestExpedition;
        var tutorial = ProfileManager.Get<GameTutorialRecord>();
        var isFirst = !tutorial.HasKey(key);
        tutorial.AddKey(key);

        var rewards = packs.OfType<ConsumablePack>().Where(pack => pack.Amount > 0).ToList();
        var model = new RewardChestPopupModel(rewards, isMeta, showBubbles: isFirst);
        model.OnClose += RewardManager.Apply;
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
