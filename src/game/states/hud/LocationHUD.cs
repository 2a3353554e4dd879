using Bank;
using Core.GameState;
using Core.UI.Components.HUD;
using Dialogs;
using Engine.Assets;
using Engine.Motion;
using Game.Merge;
using Game.Meta.UI;
using Game.Quests;
using Game.Requirements;
using Game.UI;
using Game.UI.Queue;

namespace Game.Common;

/// <summary>The HUD over a location's map. The merge board closes whenever it shows.</summary>
public abstract partial class LocationHUD : HUD
{
    private const float Patience = 1;
    private const float FadeTime = 0.2f;

    [Inject]
    protected IGameStateManager StateManager { get; private set; } = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private QueueWindowManager WindowManager { get; set; } = null!;

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    [Inject]
    private IGameStateContext StateContext { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private IQuestProvider QuestProvider { get; set; } = null!;

    [Inject]
    private Intermission Intermission { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private global::Core.RewardManager.RewardManager RewardManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    /// <summary>Whether people have something to say to whoever comes now, and nothing is to land here before that.</summary>
    private bool BeginsWithTalk => RewardManager.Owed.Count == 0 && QuestProvider.Quests?.Any(quest =>
        !QuestProvider.Profile.IsActivated(quest.Reference)
        && RequirementChecker.Check(quest.Requirements)
        && AssetStore.Current.LoadNow<QuestConfig>(quest.Reference) is { } config
        && config.InitiationSteps.Concat(config.ActivationSteps).Any(step => step is DialogStepConfig)) == true;

    // Before people talk, fog may lift, which needs no buttons. Lessons do.
    private bool IsInLesson => UITutorialLocker.Locked && (Attention.IsAwaited || !Intermission.IsTalkComing);

    public override void OnBackButton()
    {
    }

    public void ShowBank() => ShowBank(BankPopupModel.COIN);

    public void ShowEnergyBank() => ShowBank(BankPopupModel.ENERGY);

    /// <summary>Explains what is spent on the map.</summary>
    public void ShowMetaEnergy()
    {
        if (!UITutorialLocker.Check())
        {
            WindowManager.Show(new MetaEnergyInfoPopupModel(), Patience);
        }
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        Context.MergeScreen?.Hide().SafeForget();
        if (BeginsWithTalk)
        {
            ComeAfterFirstTalk().SafeForget();
        }

        await InjectWidgets(Container.GetAll<HudWidget>());
    }

    /// <summary>Until then nothing lies over the place, unless a lesson goes on that needs the buttons.</summary>
    private async Flow ComeAfterFirstTalk()
    {
        CanvasGroup.BlocksPointer = false;
        CanvasGroup.Alpha = 0;
        await Flow.WaitUntil(() => !SceneObject.IsActive || IsInLesson || Attention is { IsFree: true, IsAwaited: false }, DestroyToken);
        CanvasGroup.BlocksPointer = true;
        await CanvasGroup.FadeTo(1, FadeTime);
    }

    private void ShowBank(string type)
    {
        if (!UITutorialLocker.Check())
        {
            BankMediator.Show(new BankPopupModel(StateContext.AnalyticsSource, type), Patience);
        }
    }
}
