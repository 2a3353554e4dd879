/*
 * Shows the items a plant gives as a row of icons, with a countdown beside them in the growing
 * variant. ShowInitiation empties the list, sets the width and starts the timer; the items are
 * spawned in ShowCompletion, after the base step, so that they pop into a bubble that is already
 * there. Each slot is a ListItemView, made from its own template.
 */
using Core.Common;
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>What a plant gives and, while it grows, how long it still takes.</summary>
public sealed class HarvestableTooltip : MapTooltipBase<HarvestableTooltipModel>
{
    private const float TimerWidth = 122 * Sizes.Unit;

    private ListView _itemList = null!;
    private Timer? _timer;

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();

        // What another plant gave must not pop in with the bubble.
        await _itemList.Spawn<ItemReference, ListItemView>([]);
        // The first term is the margin around the slots, then comes one slot for each item and the
        // timer's room if there is a timer. One item without a timer gives just SmallHeight, the
        // square that Build made; three items give SmallHeight plus two slots.
        this.Widen((Bubbles.SmallHeight - ListItemView.Size) + (Model.Items.Count * ListItemView.Size) + (_timer is null ? 0 : TimerWidth));
        // Timestamp is an end time in Unix seconds, so the timer gets what is left: an end at
        // 1000, seen at 940, gives 60.
        _timer?.Countdown(Model.Timestamp - TimeMachine.NowUnixSeconds(), Time.WidgetFormat);
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        await _itemList.Spawn<ItemReference, ListItemView>(Model.Items);
    }

    internal static SceneObject Build(string name, bool hasTimer)
    {
        const float Size = Bubbles.SmallHeight;
        var paper = Bubbles.Create<HarvestableTooltip>(name, Size, Size, static view => view.OnTooltipTap(), out var view);
        // The list leaves the same TimerWidth free on the right that ShowInitiation adds to the
        // bubble, so the two must stay in step.
        var items = paper.Child("Items").Fill(right: hasTimer ? TimerWidth : 0, bottom: Size * 0.06f).Untouchable().Horizontal();
        view._itemList = items.Element.Add(new ListView { Element = ListItemView.Address });
        view._timer = hasTimer
            ? paper.Child("Left").Anchor(1, 0.54f).Pivot(1, 0.5f).At(-12 * Sizes.Unit, 0).Size(TimerWidth - (12 * Sizes.Unit), Size).CardTitle().Untouchable().Add<Timer>()
            : null;
        return view.SceneObject;
    }
}

/// <summary>One of the things that a plant gives.</summary>
[Template(Address)]
public sealed class ListItemView : ListViewComponent<ItemReference>
{
    /// <summary>
    /// The template is registered under this address and the list in HarvestableTooltip asks for it
    /// by the same constant.
    /// </summary>
    public const string Address = "Assets/GameAssets/UI/MapTooltips/HarvestItem";

    internal const float Size = 52 * Sizes.Unit;

    private ItemView _itemView = null!;

    public override Flow Initialize()
    {
        _itemView.Item = Model;
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        var slot = Ui.New("HarvestItem").Size(Size, Size);
        var item = slot.Child("Item").Fill().Item();
        var view = slot.Add<ListItemView>();
        view._itemView = item.Get<ItemView>();

        // It jumps out of the bubble that has just come.
        slot.Add<Animator>().State("Pop", 0.2f, s => s.Scale(item.Element.Transform, 0.3f, 1, Ease.OutBack));
        return slot;
    }
}

[Template(HarvestableTooltipModel.ReadyAddress)]
internal static class HarvestReadyBubble
{
    private static SceneObject Build() => HarvestableTooltip.Build("HarvestReadyTooltip", hasTimer: false);
}

[Template(HarvestableTooltipModel.GeneratingAddress)]
internal static class HarvestGrowingBubble
{
    private static SceneObject Build() => HarvestableTooltip.Build("HarvestGrowingTooltip", hasTimer: true);
}
