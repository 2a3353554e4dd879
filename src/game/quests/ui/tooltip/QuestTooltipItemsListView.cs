/*
 * Shows the rewards of a quest as a row in its tooltip. QuestTooltipItemsListView spawns one
 * element for each pack in the injected model, and RewardPack is the template of that element. The
 * two are tied by the address in the list's Element and by the ListItemPackView that the template
 * adds to itself.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Quests.UI;

/// <summary>The reward of a quest.</summary>
[Template(Address)]
public sealed class QuestTooltipItemsListView : UIModule<QuestTooltipItemsList>
{
    public const string Address = "Assets/GameAssets/UI/Quests/TooltipRewards";

    private ListView _items = null!;

    public override async Flow Initialize(IUIModuleInjection injection)
    {
        // The base call goes first, because the next line reads Injection.
        await base.Initialize(injection);
        await _items.Spawn<ConsumablePack, ListItemPackView>(Injection.Items);
    }

    private static SceneObject Build()
    {
        var place = Ui.New("Rewards").Row(Sizes.Gap);
        var view = place.Add<QuestTooltipItemsListView>();
        view._items = place.Add<ListView>();
        // Has to name a template with a ListItemPackView on it, the type that Initialize spawns.
        view._items.Element = RewardPack.Address;
        return place;
    }
}

/// <summary>A reward with its amount beside it.</summary>
[Template(Address)]
public static class RewardPack
{
    public const string Address = "Assets/GameAssets/UI/Quests/RewardPack";

    private const float Size = 34 * Sizes.Unit;

    private static SceneObject Build()
    {
        var place = Ui.New("Reward").Row(6);
        var icon = place.Child("Icon").Size(Size, Size).Element.Add(new Image { KeepsAspect = true });
        var amount = place.Child("Amount").Text("", Sizes.CardTitle, Inks.Ink).Get<Label>();
        // The list talks to the outer ListItemPackView, which holds the ItemPackView with the icon
        // and label made above. The label's text is empty until a pack is shown.
        place.Element.Add(new ListItemPackView { ItemPackView = place.Element.Add(new ItemPackView { Icon = icon, Amount = amount }) });
        return place;
    }
}
