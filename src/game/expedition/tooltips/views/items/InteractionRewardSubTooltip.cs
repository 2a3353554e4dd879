/*
 * Shows the loot that an object's interaction promises, in a panel above the bubble's paper. Build
 * creates the panel with its list, Initialize picks the loot each time the bubble opens, and the
 * list spawns an InteractionRewardItemView for each piece. Without loot the panel is switched off.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.Features.Interaction;
using Game.Items;
using Game.Look;
using ItemConfig = Game.Items.ItemConfig;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>Promises, above a price, what an object will give for the board.</summary>
public sealed class InteractionRewardSubTooltip : Component
{
    private ListView _listView = null!;

    [Inject]
    private ItemConfig ItemConfig { get; set; } = null!;

    /// <summary>Shows what there is to promise about a bubble's object; without anything it goes.</summary>
    public async Flow Initialize(object model)
    {
        // There is loot only if the model offers a reward, its object has a GeneratorEntity and an
        // InteractionReward is configured. From that, whatever ItemConfig.Items contains is left
        // out, so the list can still end up empty.
        Loot[] loot = model is IInteractionRewardModel { Entity.EntityConfig: var blueprint }
            && blueprint.HasComponent<GeneratorEntity>()
            && blueprint.TryGetComponent<InteractionReward>(out var reward)
                ? [.. reward.Loot.Where(loot => !ItemConfig.Items.Contains(loot.Reference))]
                : [];
        SceneObject.SetActive(loot.Length > 0);
        if (loot.Length > 0)
        {
            await _listView.Spawn<Loot, InteractionRewardItemView>(loot);
        }
    }

    /// <summary>Adds the panel to a bubble's paper.</summary>
    internal static InteractionRewardSubTooltip Build(Ui paper)
    {
        // Its bottom edge is fixed to the top of the paper, so it grows upwards and covers no
        // slots.
        var panel = paper.Child("Reward").Anchor(0.5f, 1).Pivot(0.5f, 0).At(0, Sizes.SmallGap).Image("ui/tooltip").Untouchable()
            .Horizontal(Sizes.SmallGap, Sizes.SmallGap * 1.5f).Fit();
        panel.Child("Plus").Size(28 * Sizes.Unit, 28 * Sizes.Unit).Icon("ui/icon_plus");
        // The paper must come from Bubbles, because BubblePaper adds the BubblePlace that is
        // looked up here.
        paper.Element.GetInParents<BubblePlace>()!.Promise = panel;
        var view = panel.Add<InteractionRewardSubTooltip>();
        // The address must be that of the view's template, from which the list makes its entries.
        view._listView = panel.Element.Add(new ListView { Element = InteractionRewardItemView.Address });
        return view;
    }
}

/// <summary>One of the things that are promised.</summary>
[Template(Address)]
public sealed class InteractionRewardItemView : ListViewComponent<Loot>
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/RewardItem";

    private ItemView _icon = null!;
    private Label _count = null!;

    /// <summary>
    /// The view is filled from its model alone and has nothing to wait for.
    /// </summary>
    public override Flow Initialize()
    {
        _icon.Item = Model.Reference;
        _count.Text = Model.Pack.Format(Format.None);
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        const float Size = 48 * Sizes.Unit;
        var slot = Ui.New("RewardItem").Size(Size, Size);
        var view = slot.Add<InteractionRewardItemView>();
        view._icon = slot.Child("Icon").Fill().Item().Get<ItemView>();
        view._count = slot.Child("Count").Anchor(0.78f, 0.2f).Size(Size, Size * 0.5f).Count().Get<Label>();
        return slot;
    }
}
