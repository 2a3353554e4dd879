/*
 * Shows one item of a price as a count or, once given, as a check mark. The base class calls
 * ShowFirst when the icon is there; after that the FILL event and changes of this item's stock
 * lead to UpdateView. A tap goes to the model, and the slot changes only when one of these events
 * arrives.
 */
using Core.Items;
using Engine.Assets;
using Engine.Drawing;
using Engine.Motion;
using Game.Expedition.Features.Interaction.Events;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>Shows how many of an item the player has and how many are wanted, and that it has been given.</summary>
[Template(Address)]
public sealed class MapInteractionTooltipItem : MapInteractionTooltipItemBase
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/InteractionItem";
    public const string COMPLETED = "Complete";
    public const string FILL = "Fill";
    public const string AWAKE = "Awake";

    private Animator _animator = null!;
    /// <summary>
    /// Whether the slot has already been shown as given, so that the jump plays just once.
    /// </summary>
    private bool _collected;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    private MapInteractionTooltipItemModel Item => (MapInteractionTooltipItemModel)Model;

    public override void OnTap()
    {
        MapTooltipController.ResetTooltip(Item.Entity);
        if (!Item.IsCollected)
        {
            Item.OnTap();
        }
    }

    protected override Flow<Picture?> LoadIcon() => Item.Pack.LoadItemIcon();

    protected override void ShowFirst()
    {
        SceneObject.Name = Item.Pack.Reference.AssetName;
        // Set before UpdateView, so an item given earlier rests in its completed state and doesn't
        // jump when the bubble opens.
        _collected = Item.IsCollected;
        _animator.Play(_collected ? COMPLETED : AWAKE);
        UpdateView();
    }

    private static SceneObject Build()
    {
        var parts = InteractionItemParts.Draw<MapInteractionTooltipItem>("InteractionItem", out var view);
        view._animator = parts.Animate();
        return view.SceneObject;
    }

    [EventHandler(InteractionEvent.FILL)]
    private void UpdateView()
    {
        if (Item.IsCollected)
        {
            // Read before ShowDone, which itself makes the slot complete. ItemFilled is thus
            // called when a slot at 3/5 turns out to be collected, but not when it stood at 5/5.
            var wasComplete = Parts.IsComplete;
            Parts.ShowDone();
            if (!wasComplete)
            {
                Item.ItemFilled();
            }

            if (!_collected)
            {
                _collected = true;
                _animator.Play(FILL);
            }
        }
        else if (Item.Pack is ConsumablePack pack)
        {
            Parts.ShowCount(ItemManager.Get<ConsumablePack>(pack.Reference).Amount, pack.Amount);
        }
    }

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(ItemReference item)
    {
        // Changes of other items can't alter this count.
        if (item.Equals(Item.Pack.Reference))
        {
            UpdateView();
        }
    }
}
