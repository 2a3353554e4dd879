using Core.Admin.Cheat;
using Game.Crafting.Configs;
using Game.Crafting.Events;
using Game.Crafting.Tooltips;
using Game.Expedition.Entities;
using Game.Expedition.Features;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.TamselECS;

namespace Game.Crafting;

/// <summary>Knows what each workshop makes or has made, and gives it to the player.</summary>
public sealed class CraftingManager : GiverManager, ICheatProvider
{
    private const string CheatWorkshop = "M_001ML_Kitchen_02";

    public IEnumerable<CheatList> Cheats => field ??= [new CheatList("Craft", [new CheatItem.Button("Start Craft", CheatCraft)])];

    [Inject]
    private CraftingProcessManager ProcessManager { get; set; } = null!;

    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    private EntityCraftRecord Record => LocationRecord.EntityCraftRecord;

    /// <summary>Lets a workshop begin that holds nothing. The ingredients have been taken already.</summary>
    public EntityCraftProcessItem StartCraft(int id, CraftRecipe recipe)
    {
        Record.AddCraft(id, EntityCraftItem.Create(recipe.Id, recipe.Product, recipe.Duration));
        Occupy(id);
        var process = ProcessManager.StartProcess(id, recipe.Id, recipe.Duration);
        Dispatcher.Dispatch(new CraftEvent(CraftEvent.STARTED, recipe.Id, recipe.Product));
        return process;
    }

    /// <summary>Whether a workshop works, or holds what it has made.</summary>
    public bool IsCraftingExist(int id) => GetCraft(id) is not null;

    public EntityCraftItem? GetCraft(int id) => Record.GetCraft(id);

    /// <summary>The product has been taken in the workshop's window.</summary>
    public void RemoveCraft(int id)
    {
        Forget(id);
        Dispatcher.Dispatch(new CraftingManagerEvent(id));
    }

    /// <summary>Gives the player what waits in a workshop on the map. False if there is nothing, or no room for it.</summary>
    public bool TakeCraft(int id)
    {
        if (GetCraft(id) is not { } craft
            || ProcessManager.HasProcess(id)
            || Map.GetEntity(id) is not { } workshop
            || !TryGive(CreateTransaction(workshop, TransactionSource.CRAFT_RESULT, craft.Product)))
        {
            return false;
        }

        Forget(id);
        return true;
    }

    /// <summary>Shows again what was ready when the player left.</summary>
    public void Initialize() => Resume<CraftStation>(Record.Crafts.Keys, (workshop, _) =>
    {
        Occupy(workshop.InstanceId);
        if (!ProcessManager.HasProcess(workshop.InstanceId))
        {
            OnRemoveProcessEvent(workshop);
        }
    });

    [EventHandler(CraftingProcessEvent.REMOVE)]
    public void OnRemoveProcessEvent(IEntity entity)
    {
        if (GetCraft(entity.InstanceId) is { } craft)
        {
            OpenTooltip(entity, new CraftResultTooltipModel(craft.Product, entity, OnTap(() => Collect(entity, craft))), isPermanent: true);
        }
    }

    private void Collect(IEntity workshop, EntityCraftItem craft)
    {
        if (TakeCraft(workshop.InstanceId))
        {
            Dispatcher.Dispatch(new CraftEvent(CraftEvent.COMPLETED, craft.RecipeId, craft.Product));
            CloseTooltip(workshop);
        }
    }

    // Nothing may take the place of a workshop that holds something: that would be lost.
    private void Occupy(int id) => EcsController.GetEntity(id).Add<InProcess>();

    private void Forget(int id)
    {
        Record.RemoveCraft(id);
        ProcessManager.RemoveProcess(id);
        var workshop = EcsController.GetEntity(id);
        workshop.Remove<InProcess>();
        if (IsPaidFor(workshop))
        {
            workshop.Add<InteractionReady>();
        }
    }

    /// <summary>Whether the player has given all for a better workshop while this one had no time for it.</summary>
    private bool IsPaidFor(Entity workshop) =>
        workshop.Has<Upgradable>()
        && workshop.TryGet<InteractionCost>(out var cost)
        && LocationRecord.EntityInteractions.GetValueOrDefault(workshop.Id)?.CollectedItems is { } given
        && cost.Packs.All(pack => given.Contains(pack.Reference));

    private CheatAction CheatCraft()
    {
        if (Map.Entities.FirstOrDefault(static entity => entity.EntityConfig.Id == CheatWorkshop) is not { } workshop
            || !EcsController.GetEntity(workshop.InstanceId).TryGet<CraftStation>(out var station)
            || station.Recipes.Count == 0)
        {
            return CheatAction.None;
        }

        if (!IsCraftingExist(workshop.InstanceId))
        {
            StartCraft(workshop.InstanceId, station.Recipes[0]);
        }

        return CheatAction.Hide;
    }
}
