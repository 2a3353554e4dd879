using Core.Items;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Quests.UI;

/// <summary>What is to be brought, and how much of it the player has.</summary>
[Template(Address)]
public sealed class QuestTooltipRequirementsView : UIModule<QuestTooltipRequirementsModel>
{
    public const string Address = "Assets/GameAssets/UI/Quests/TooltipRequirements";

    private ListView _listView = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private QuestSearch QuestSearch { get; set; } = null!;

    public override async Flow Initialize(IUIModuleInjection injection)
    {
        await base.Initialize(injection);
        await _listView.Spawn<QuestTooltipRequirementItem, QuestTooltipRequirementItemView>(
            [.. Injection.Packs.Select(CreateRequirementModel)]);
    }

    private static SceneObject Build()
    {
        var place = Ui.New("Requirements").Row(Sizes.SmallGap);
        var view = place.Add<QuestTooltipRequirementsView>();
        place.Button(() => view.QuestSearch.Search(view.Injection.Model));
        view._listView = place.Add<ListView>();
        view._listView.Element = QuestTooltipRequirementItemView.Address;
        return place;
    }

    private QuestTooltipRequirementItem CreateRequirementModel(ConsumablePack pack) => new(
        Injection.Model, pack.Reference, ItemManager.Get<ConsumablePack>(pack.Reference).Amount, pack.Amount);
}
