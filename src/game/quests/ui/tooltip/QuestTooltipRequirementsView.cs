/*
 * Lists what a task still needs beside what the player has, and keeps the list fresh while items
 * come in. Initialize and OnItemChange both go through ShowItems, which makes a new record for
 * each pack and spawns the list from them. A tap on the row itself searches for the task.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Quests.UI;

/// <summary>What is to be brought, and how much of it the player has.</summary>
[Template(Address)]
public sealed class QuestTooltipRequirementsView : UIModule<QuestTooltipRequirementsModel>, IEventListener
{
    public const string Address = "Assets/GameAssets/UI/Quests/TooltipRequirements";

    private ListView _listView = null!;

    public bool IsListenerActive => IsActiveAndEnabled;

    public bool IsListenerKilled => IsDestroyed;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private QuestSearch QuestSearch { get; set; } = null!;

    public override async Flow Initialize(IUIModuleInjection injection)
    {
        await base.Initialize(injection);
        await ShowItems();
    }

    private static SceneObject Build()
    {
        var place = Ui.New("Requirements").Row(Sizes.SmallGap);
        var view = place.Add<QuestTooltipRequirementsView>();
        // Injection is read at the time of the tap, since there is none yet while the template is
        // built.
        place.Button(() => view.QuestSearch.Search(view.Injection.Model));
        view._listView = place.Add<ListView>();
        view._listView.Element = QuestTooltipRequirementItemView.Address;
        return place;
    }

    private Flow ShowItems() => _listView.Spawn<QuestTooltipRequirementItem, QuestTooltipRequirementItemView>(
        [.. Injection.Packs.Select(CreateRequirementModel)]);

    // There may be less because it has just been brought.
    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(IPack origin, IPack? result)
    {
        // Going from 3 to 5 of a listed item redraws the list, from 5 to 3 does not. A null result
        // or another kind of pack fails the pattern.
        if ((origin, result) is (ConsumablePack before, ConsumablePack after)
            && after.Amount > before.Amount
            && Injection.Packs.Any(pack => pack.Reference == after.Reference))
        {
            // The handler returns nothing that could be awaited, so the flow is let go.
            ShowItems().SafeForget();
        }
    }

    /// <summary>
    /// With 2 in stock and a pack of 5 the record says Current 2 and Total 5. The stock is asked
    /// for anew on each call, which is what makes a redraw show the new amount.
    /// </summary>
    private QuestTooltipRequirementItem CreateRequirementModel(ConsumablePack pack) => new(
        Injection.Model, pack.Reference, ItemManager.Get<ConsumablePack>(pack.Reference).Amount, pack.Amount);
}
