/*
 * Holds what the target views of the quest tooltip have in common. A subclass calls Draw while its
 * template is built, and supplies Model and ShowTarget, which Initialize uses to fill the parts.
 * From then on ShowAmount follows the task's Progressed event until the view is disabled. Show
 * grows the check mark if the task is complete.
 */
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Core.UI.Tooltips;
using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.Quests.UI;

/// <summary>What a task is about: its title, a picture, and how far the player is. A tap leads there.</summary>
public abstract class QuestTooltipTargetViewBase<T> : UIModule<T>, ITooltipContent
    where T : class, IUIModuleInjection
{
    private const float CheckDuration = 0.35f;

    private LocalizationModule _title = null!;
    private ItemAmountView _amount = null!;
    private Anchor _anchorMarker = null!;
    private Transform _check = null!;

    protected abstract IQuestTaskModel Model { get; }

    [Inject]
    private QuestSearch QuestSearch { get; set; } = null!;

    public override async Flow Initialize(IUIModuleInjection injection)
    {
        // Has to come first, as the subclasses read Model from Injection.
        await base.Initialize(injection);
        _title.UpdateKey(Model.Config.Name);
        ShowTarget();
        _anchorMarker.SetId(QuestAnchors.Marker(Model.Reference));
        _check.SceneObject.SetActive(false);
        // The event reports only later progress, so the first amount is drawn by hand.
        ShowAmount();
        Model.Progressed += ShowAmount;
    }

    /// <summary>Ticks off what is done.</summary>
    public async Flow Show()
    {
        if (Model.Record.Complete)
        {
            // The default is a scale of zero. It is set before the mark is switched on, or it
            // would flash at full size before growing.
            _check.LocalScale = default;
            _check.SceneObject.SetActive(true);
            // Show ends only when the mark has grown, after 0.35 s.
            await _check.ScaleTo(1, CheckDuration).With(Ease.OutBack).LiveWith(this).ToFlow();
        }
    }

    public Flow Hide() => Flow.Completed;

    protected override void OnDisable()
    {
        // The view can be disabled before it gets its injection, and then there is no Model to
        // unsubscribe from.
        if (Injection is not null)
        {
            Model.Progressed -= ShowAmount;
        }
    }

    protected abstract void ShowTarget();

    /// <summary>Draws all but the picture, and goes on with the place for it.</summary>
    protected Ui Draw(Ui ui, float size)
    {
        // Model is read at the time of the tap, because there is no injection yet while Draw runs.
        ui.Vertical(Sizes.SmallGap).Button(() => QuestSearch.Search(Model)).Clicks();
        _title = ui.Child("Title").CardTitle().Get<LocalizationModule>();
        var picture = ui.Child("Picture").Size(size, size);
        _anchorMarker = picture.Add<Anchor>();
        var content = picture.Child("Content").Fill();
        _check = picture.Child("Done").Anchor(0.9f, 0.15f).Size(size * 0.5f, size * 0.5f).Icon("ui/icon_check").Element.Transform;
        _amount = ItemAmountView.Build(ui.Child("Amount"), Sizes.CardTitle, warns: false);
        return content;
    }

    private void ShowAmount()
    {
        // A task without a count gives null, and null > 1 is false, so the amount is hidden. It is
        // hidden for a target of 1 as well, and shown from 2 on.
        var count = Model as IQuestObjectiveCount;
        _amount.SetVisible(count?.TargetCount > 1);
        _amount.SetValues(count?.CurrentCount ?? 0, count?.TargetCount ?? 0);
    }
}
