/*
 * Shows one task model and follows it through OnUpdated from Initialize until the row is disabled.
 * SetState picks the card's state from the record, and UpdateBar sets the progress. Closing goes
 * another way: the button only calls the model, and the window then plays PlayStateAnimation, or
 * HideAnimation and ShowAnimation around a move to another place. Folding runs through Unfolded,
 * which keeps the row's height and the card's scale in step.
 */
using Core.Localization;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Motion;
using Engine.Ui;
using Game.DailyTasks.DailyTasks;
using Game.Look;

namespace Game.DailyTasks.UI;

/// <summary>A task on the list. Its reward is collected here, and flies from here.</summary>
public sealed partial class DailyTaskListItemView : ListViewComponent<DailyTaskModel>
{
    public const string OPENED = "Opened";
    public const string COMPLETED = "Completed";
    public const string CLOSED = "Closed";

    private const string ClosedTrigger = "Closed";
    private const float BarDuration = 1;
    private const float CloseDuration = 1;
    private const float FoldDuration = 0.5f;

    // Below it, nobody would see that there is anything.
    private const float LeastProgress = 0.08f;

    private Image _itemIcon = null!;
    private LocalizationModule _descriptionActive = null!;
    private LocalizationModule _descriptionClosed = null!;
    private ProgressBar _progress = null!;
    private StateViewContainer _stateViewContainer = null!;
    private ItemPackView _reward = null!;
    private Anchor _rewardAnchor = null!;
    private Anchor _closeButtonAnchor = null!;
    private Animator _animator = null!;
    private LayoutElement _layout = null!;
    private RectTransform _card = null!;
    private Tween? _growth;
    private float _unfolded;

    /// <summary>How much of the row there is to see. Its neighbours move up as it folds.</summary>
    private float Unfolded
    {
        get => _unfolded;
        set
        {
            _unfolded = value;
            // At 0.5 the row takes 52 units instead of 104. With minimum and preferred height
            // equal, the layout gets one definite height.
            _layout.Height = new LayoutSize(Min: value * RowHeight, Preferred: value * RowHeight);
            _card.LocalScale = new(1, value, 1);
        }
    }

    public override Flow Initialize()
    {
        // The field starts at 0, so without this the row would have no height, and the first fold
        // nothing to start from.
        Unfolded = 1;
        _itemIcon.Picture = Model.Config.Icon;
        // The total is an argument of the text, so one key serves for any amount.
        var description = new LocalizationText(Model.Config.Description, Model.Record.Total);
        _descriptionActive.UpdateKey(description);
        _descriptionClosed.UpdateKey(description);
        _reward.Setup(Model.Record.Reward);
        _rewardAnchor.SetId(Model.RewardAnchor);
        // SpendEnergy gives the id SpendEnergy_CloseButton.
        _closeButtonAnchor.SetId(GetCloseButtonAnchor(Model.Record.DailyTaskType));
        // OnDisable takes this back, or the model would go on calling a row that is gone.
        Model.OnUpdated += Refresh;
        SetState(animate: false);
        return Flow.Completed;
    }

    /// <summary>Where lessons find the button that collects a task's reward.</summary>
    public static string GetCloseButtonAnchor(DailyTaskType type) => $"{type}_CloseButton";

    /// <summary>Shows that the task is over.</summary>
    public Flow PlayStateAnimation(CancellationToken token)
    {
        // The record must be closed by now, or this would show progress instead of the stamp. The
        // stamp takes 0.35 of the second that follows; the rest is time to look at it.
        SetState(animate: true);
        return Flow.Delay(CloseDuration, token);
    }

    public async Flow HideAnimation(CancellationToken token)
    {
        // The row stays folded at the end; ShowAnimation brings it back.
        await PlayStateAnimation(token);
        await Fold(0, token);
    }

    public Flow ShowAnimation(CancellationToken token) => Fold(1, token);

    protected override void OnDisable()
    {
        // A row can be disabled before it ever got a model.
        if (Model is not null)
        {
            Model.OnUpdated -= Refresh;
        }
    }

    private Flow Fold(float unfolded, CancellationToken token) =>
        Tween.Property(this, static row => row.Unfolded, static (row, value) => row.Unfolded = value, unfolded, FoldDuration)
            .With(Ease.OutCubic).ToFlow(token);

    private void SetState(bool animate)
    {
        // A closed task returns no earlier than the end, and its bar is left alone, since CLOSED
        // hides it.
        if (!Model.Record.IsClosed)
        {
            _stateViewContainer.State = Model.Record.IsComplete ? COMPLETED : OPENED;
            UpdateBar(animate);
            return;
        }

        _stateViewContainer.State = CLOSED;
        if (animate)
        {
            _animator.SetTrigger(ClosedTrigger);
        }
    }

    private void Refresh(DailyTaskModel task)
    {
        // The window plays the closing, so reacting here as well would set the trigger twice.
        if (!task.Record.IsClosed)
        {
            SetState(animate: true);
        }
    }

    private void UpdateBar(bool animate)
    {
        var (current, total) = (Model.Record.Current, Model.Record.Total);
        // With a total of 50, 1 would be 0.02 and is raised to 0.08, while 25 gives 0.5. Nothing
        // done stays at 0. The cast avoids integer division.
        var share = current < 1 ? 0 : Math.Max((float)current / total, LeastProgress);
        // An older tween would go on writing its own values over the new ones.
        _growth?.Kill();
        if (animate)
        {
            _growth = Tween.Property(_progress, static bar => bar.Value, static (bar, value) => bar.Value = value, share, BarDuration)
                .With(Ease.OutCubic).LiveWith(this);
        }
        else
        {
            _progress.Value = share;
        }

        // The numbers change at once, while the bar takes a second to catch up.
        _progress.Label.Text = $"{current}/{total}";
    }

    private void OnCloseButtonClicked() => Model.Close();
}
