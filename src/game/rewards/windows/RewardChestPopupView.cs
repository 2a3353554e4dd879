/*
 * Leads the player from a closed chest to what is in it. The back button, a click on the veil and
 * the window's own buttons meet in Continue: it opens a closed chest, does nothing while that is
 * under way, and hides the window once the rewards are shown. Opening only shows them; they are
 * given when the window hides, by the base class.
 */
using Core.Audio;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Motion;
using Game.Audio;

namespace Game.Rewards;

/// <summary>A closed chest, which a tap opens, and what is in it.</summary>
public sealed partial class RewardChestPopupView : RewardPopupViewBase<RewardChestPopupModel>
{
    private const string Opening = "8_opening";
    /// <summary>
    /// Both the length of the animation and the wait in Open, so the rewards appear as it ends.
    /// </summary>
    private const float OpeningTime = 0.75f;

    private static readonly TextSet s_metaTextSet = new("chest.home.closed", "chest.home.open");
    private static readonly TextSet s_expeditionTextSet = new("chest.away.closed", "chest.away.open");

    private StateViewContainer _stateViewContainer = null!;
    private LocalizationModule _bubbleChest = null!;
    private LocalizationModule _bubbleRewards = null!;
    private SceneObject _bubbles = null!;
    private Animator _chest = null!;
    private StateEnum _state;
    /// <summary>
    /// Stays true after the opening too; only ShowInitiation resets it.
    /// </summary>
    private bool _isOpening;

    public enum StateEnum
    {
        Chest = 0,
        Rewards = 1,
    }

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    /// <summary>
    /// The container knows its states by the names of the enum's members, which Build gave it.
    /// </summary>
    private StateEnum State
    {
        get => _state;
        set
        {
            _state = value;
            _stateViewContainer.State = value.ToString();
        }
    }

    protected override async Flow ShowInitiation()
    {
        // The base goes first, as it creates the source of the token that Open waits with.
        await base.ShowInitiation();
        State = StateEnum.Chest;
        _isOpening = false;
        _chest.Play("Closed");
        _bubbles.SetActive(Model.ShowBubbles);
        var texts = Model.IsMeta ? s_metaTextSet : s_expeditionTextSet;
        _bubbleChest.UpdateKey(texts.BubbleChest);
        _bubbleRewards.UpdateKey(texts.BubbleRewards);
    }

    /// <summary>Whoever wants to go on has still to see what is in it.</summary>
    public override void OnBackButton() => Continue();

    protected override void OnVeilClick() => Continue();

    protected override void Continue()
    {
        if (State == StateEnum.Rewards)
        {
            base.Continue();
        }
        else if (!_isOpening)
        {
            // Set before the wait: the state remains Chest for 0.75 seconds more, and a second tap
            // would start the opening again.
            _isOpening = true;
            Open().SafeForget();
        }
    }

    private async Flow Open()
    {
        _chest.Play(Opening);
        AudioManager?.PlaySound(SoundConfig.LootboxOpen);
        // The base cancels this token in HideCompletion.
        await Flow.Delay(OpeningTime, CancellationToken);
        State = StateEnum.Rewards;
    }

    /// <summary>What is said about the closed chest, and about the open one.</summary>
    private sealed record TextSet(string BubbleChest, string BubbleRewards);
}
