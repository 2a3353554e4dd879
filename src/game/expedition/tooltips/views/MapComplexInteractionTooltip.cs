/*
 * Shows a row of the things in the model's price, each with its icon and count. A tap on a slot
 * goes through Give to the model. The FILL event then draws the row anew, and the READY event
 * starts the interaction and closes the bubble if it did start.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Events;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>Shows each thing that an object wants. A tap gives it.</summary>
[Template(MapComplexInteractionTooltipModel.Address)]
public sealed class MapComplexInteractionTooltip : MapTooltipBase<MapComplexInteractionTooltipModel>
{
    private const float Size = 84 * Sizes.Unit;

    private Ui _items;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    public override void OnTooltipTap()
    {
        // Without CheckItems a tap beside the slots gives nothing and only resets the tooltip.
        if (Model.CheckItems)
        {
            base.OnTooltipTap();
        }
        else
        {
            MapTooltipController.ResetTooltip(Model.Entity);
        }
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        ShowItems();
    }

    private static SceneObject Build()
    {
        var paper = Bubbles.Create<MapComplexInteractionTooltip>(
            "ComplexInteractionTooltip", Size * 3.4f, Size, static view => view.OnTooltipTap(), out var view);
        view._items = paper.Child("Items").Fill(bottom: Size * 0.06f).Horizontal(Sizes.SmallGap);
        return view.SceneObject;
    }

    private void ShowItems()
    {
        // The loop walks a copy of the children, so destroying them can't disturb it.
        foreach (var old in _items.Element.Transform.Children.ToArray())
        {
            old.SceneObject.Destroy();
        }

        foreach (var pack in Model.Items)
        {
            var place = _items.Child(pack.Reference.AssetName).Size(Size * 0.8f, Size * 0.8f).Button(() => Give(pack));
            place.Child("Icon").Fill(bottom: Size * 0.2f).Untouchable().Item().Get<ItemView>().Item = pack.Reference;
            var count = place.Child("Count").Dock(Edge.Bottom, Size * 0.26f).CardTitle().Untouchable().Get<Label>();
            // A collected pack, or one that isn't a ConsumablePack, has no text. Otherwise it is
            // what the player has over what is wanted: 3 in stock for a price of 5 gives "3/5".
            count.Text = Model.IsCollected(pack) || pack is not ConsumablePack { Amount: var amount }
                ? ""
                : $"{ItemManager.Get<ConsumablePack>(pack.Reference).Amount}/{amount}";
        }
    }

    private void Give(IPack pack)
    {
        MapTooltipController.ResetTooltip(Model.Entity);
        if (!Model.IsCollected(pack))
        {
            Model.OnTooltipItemTap(pack);
        }
    }

    [EventHandler(InteractionEvent.FILL)]
    private void OnFill()
    {
        if (Model is not null)
        {
            ShowItems();
        }
    }

    [EventHandler(InteractionEvent.READY)]
    private async Flow OnReady(IEntity entity)
    {
        // Without a model the left side is null, so an event about another object ends here too.
        if (Model?.Entity != entity)
        {
            return;
        }

        await Flow.NextFrame();
        // The model is read again because it may have gone during the frame's wait; null then
        // counts as not started.
        if (Model?.StartInteraction() == true)
        {
            MapTooltipController.CloseActiveTooltip(entity);
            MapTooltipController.RemovePermanentTooltip(entity).SafeForget();
        }
    }
}
