/*
 * Binds a quest task to its HUD widget, bounces it when the quest is notified and answers taps.
 * Initialize names the anchors after the quest; the tooltip controller later finds the widget by
 * that name. OnClick remembers the time of the last accepted tap to tell a double tap from a
 * single one, and both of them open the tooltip.
 */
using Core.UI;
using Core.UI.Components;
using Engine.Motion;
using Engine.Ui;
using Game.Search;
using Game.UI;

namespace Game.Quests.UI;

/// <summary>A quest in the HUD. A tap tells what it is about, a double tap leads there.</summary>
public sealed partial class QuestWidget : ListViewComponent<IQuestTaskModel>, IQuestTooltipSource
{
    private const float DoubleTapThreshold = 0.25f;

    private Image _icon = null!;
    private QuestIdLabel _name = null!;
    private Button _button = null!;
    private Anchor _anchorView = null!;
    private Anchor _anchorMarker = null!;
    /// <summary>
    /// Negative infinity makes the gap before the first tap infinite, so that tap can't pass for a
    /// double one.
    /// </summary>
    private double _time = double.NegativeInfinity;
    private Tween? _punchTweener;

    public string Anchor => Model!.Reference.Guid;

    IQuestTaskModel IQuestTooltipSource.Model => Model!;

    public bool Interactable
    {
        set => _button.IsInteractable = value;
    }

    [Inject]
    private IQuestTooltipController QuestTooltipController { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    public override Flow Initialize()
    {
        _anchorView.SetId(Anchor);
        _anchorMarker.SetId(QuestAnchors.Marker(Model!.Reference));
        _icon.Picture = Model.Config.Icon;
        Interactable = true;
        _name.SetQuest(Model.Reference);
        return Flow.Completed;
    }

    /// <summary>Tells what the quest is about. The result says how far the tooltip has come.</summary>
    public IUILifecycle ShowTooltip(bool complete) => QuestTooltipController.Show(this, complete);

    protected override void OnDestroy() => _punchTweener?.Kill();

    [EventHandler(QuestNotificationEvent.NOTIFY)]
    private void OnQuestNotified(QuestReference quest)
    {
        if (Model?.Reference == quest)
        {
            // Completing the old punch puts the scale back to 1; a new one would otherwise start
            // from a scale half way.
            _punchTweener?.Kill(complete: true);
            _punchTweener = Punch();
        }
    }

    private void OnClick()
    {
        // The pattern fails for a null Model too, so a tap does nothing while the widget is
        // locked, without a quest or on a completed one.
        if (UITutorialLocker.IsLocked(UITutorialLockTargetType.QuestWidget) || Model is not { Record.Complete: false })
        {
            return;
        }

        var now = Clock.Current.RealTime;
        // Taps at 10.0 s and 10.2 s lead to the goal; a gap of exactly 0.25 s does not. A task
        // that can't be searched for only shows its tooltip.
        if (now - _time < DoubleTapThreshold && Model is IQuestObjectiveSearch search)
        {
            SearchTracker?.TrackSearch(SearchKind.Quest, Model.Reference.AssetName, SearchSource.QUEST_WIDGET);
            search.Search();
        }

        // The time is kept after a double tap as well, so a third quick tap searches again.
        _time = now;
        ShowTooltip(complete: false);
    }
}
