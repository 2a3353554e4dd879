/*
 * Animates a small card by moving its pivot while its anchored position stays put. Build lays the
 * card out in its hidden place and fills the fields. After that, an update of a ready task puts
 * the task's icon on the card and runs one sequence: in, wait, out. The sequence is kept in
 * _tweener, so that a newer one or disabling can finish it first.
 */
using System.Numerics;
using Core.UI.Components.RTL;
using Engine.Motion;
using Engine.Ui;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Events;
using Game.Look;

namespace Game.DailyTasks.UI;

/// <summary>Slides in beside the merge board when a daily task is done there, and out again after a while.</summary>
public sealed class DailyTasksMergeScreenInfoBlock : Component, IEventListener
{
    private const float SlideDuration = 0.5f;
    private const float ShownDuration = 3;
    private const float HiddenEnd = 40 * Sizes.Unit;

    // Beyond the edge of the screen, and inside.
    private static readonly Vector2 s_away = new(1, 0.5f);
    /// <summary>
    /// The card is 216 units wide and hangs at -40 from the left edge. With pivot 1 it covers -256
    /// to -40, out of sight; with pivot 0 it covers -40 to 176.
    /// </summary>
    private static readonly Vector2 s_shown = new(0, 0.5f);

    private Image _icon = null!;
    private RectTransform _rectTransform = null!;
    private Tween? _tweener;

    public bool IsListenerActive => SceneObject.IsActive;

    public bool IsListenerKilled => IsDestroyed;

    /// <summary>Draws it at the left edge of an element.</summary>
    internal static void Build(Ui place)
    {
        place.Untouchable();
        var block = place.Add<DailyTasksMergeScreenInfoBlock>();

        // Its left end stays behind the edge of the screen.
        var card = place.Child("Card").Anchor(0, 0.5f).At(-HiddenEnd, 0).Pivot(s_away.X, s_away.Y).Size(HiddenEnd + (176 * Sizes.Unit), 92 * Sizes.Unit)
            .Card(isReady: true);
        card.Add<LeftToRight>();
        card.Child("List").Anchor(0, 0.54f).At(HiddenEnd + (48 * Sizes.Unit), 0).Size(60 * Sizes.Unit, 60 * Sizes.Unit).Icon("ui/icon_daily");
        block._icon = card.Child("Icon").Anchor(1, 0.54f).At(-54 * Sizes.Unit, 0).Size(66 * Sizes.Unit, 66 * Sizes.Unit).Icon("ui/icon_daily").Get<Image>();
        card.Child("Check").Anchor(1, 0.32f).At(-28 * Sizes.Unit, 0).Size(36 * Sizes.Unit, 36 * Sizes.Unit).Icon("ui/icon_check");
        block._rectTransform = card;
    }

    /// <summary>
    /// Completing it, not just stopping it, puts the card at the end of its way, which is out of
    /// sight.
    /// </summary>
    protected override void OnDisable() => _tweener?.Kill(complete: true);

    [EventHandler(DailyTaskEvent.UPDATED)]
    private void OnDailyTaskClosed(DailyTaskModel dailyTaskModel)
    {
        // Updates also come for tasks that merely made progress.
        if (!dailyTaskModel.IsReady)
        {
            return;
        }

        _icon.Picture = dailyTaskModel.Config.Icon;
        // Ends a running slide outside, so the new one starts from there and two never move the
        // pivot at once.
        _tweener?.Kill(complete: true);
        _tweener = new Sequence()
            .Append(Slide(s_shown).With(Ease.OutBack))
            .Append(Slide(s_away).With(Ease.InBack).After(ShownDuration))
            .LiveWith(this);
    }

    private ValueTween Slide(Vector2 pivot) =>
        Tween.Property(_rectTransform, static card => card.Pivot, static (card, value) => card.Pivot = value, pivot, SlideDuration);
}
