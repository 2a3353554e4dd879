/*
 * Takes the chosen recipe through its stages: paying the ingredients starts a process, and
 * waiting, paying or a free finish ends it. Collecting then hands over the product and empties the
 * workshop. One button serves starting, speeding up and collecting; the running process and the
 * stored craft decide which it is. The running process is shared with the rest of the class and
 * has to be null once the work is done, or the button would never come to collecting.
 */
using Core.Audio;
using Core.Items;
using Game.Audio;
using Game.Crafting.Events;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.FlyItems;
using Game.Items;
using Game.Location;
using Game.Processes.Speedup;
using Game.Rewards;

namespace Game.Crafting.UI;

/// <summary>What the buttons of the chosen recipe do, and what else may end its time.</summary>
public abstract partial class BaseWorkshopBuildingPopup<TModel>
{
    // Taken products that have no place over the window. They fly when that has closed.
    private readonly List<ConsumablePack> _unseen = [];

    [Inject]
    private ProcessSpeedup ProcessSpeedup { get; set; } = null!;

    [Inject]
    private MapTooltipController MapTooltipController { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    [Inject]
    private RewardHandover Handover { get; set; } = null!;

    private int SpeedUpCost => _craftStation.SpeedUpSettings.SpeedUpCost;

    private void OnCraftButtonClicked(UniversalButton button)
    {
        if (SelectedRecipeTab is not { } tab)
        {
            return;
        }

        // A craft in the workshop, running or waiting, gives "busy"; an empty workshop can be
        // disabled just for want of ingredients.
        if (button.State == UniversalButtonState.Disabled)
        {
            button.ShowTooltip(CraftingManager.IsCraftingExist(WorkshopId) ? "craft.busy" : "craft.not_enough");
        }
        else if (_currentProcess is not null)
        {
            // Asked before the craft, since a craft is stored while the work on it still runs.
            SpeedUp(tab, _currentProcess);
        }
        else if (CraftingManager.GetCraft(WorkshopId) is { } craft)
        {
            Collect(tab, craft);
        }
        else
        {
            StartCraft(tab);
        }
    }

    private void StartCraft(RecipeTabModel tab)
    {
        // Costs are booked as negative amounts: a recipe that needs 3 of a thing applies -3.
        var price = tab.Recipe.Cost.Select(static pack => new ConsumablePack(pack.Reference, -pack.Amount));
        // A recipe without costs skips the transaction. If the booking is refused, nothing has
        // started and the window stays as it is.
        if (tab.Recipe.Cost.Count > 0 && !ItemManager.Apply(new Transaction(price, Analytics.TransactionSource.CRAFT)))
        {
            return;
        }

        _currentProcess = CraftingManager.StartCraft(WorkshopId, tab.Recipe);
        // The tab gets the very item kept in _currentProcess, because later checks find the
        // working tab by comparing the two.
        tab.State.UpdateProcess(_currentProcess);
        _selectedRecipeDisplay.Model!.ChangeStatus(SelectedRecipeStatus.InProgress);
        _ingredients.ForEach(static slot => slot.SetInProgress(true));
        AudioManager?.PlaySound(SoundConfig.FactoryWorkStart);
    }

    private void SpeedUp(RecipeTabModel tab, EntityCraftProcessItem process)
    {
        // With no time left there is nothing to pay for. If payment is needed and fails, the
        // window closes and the process runs on.
        if (process.Remaining > 0 && !ProcessSpeedup.Pay(process, SpeedUpCost, tab.Recipe.Duration, Analytics.TransactionSource.SPEED_UP))
        {
            Hide().SafeForget();
            return;
        }

        FinishProcess();
        AudioManager?.PlaySound(SoundConfig.SpeedUp);
    }

    private void OnFreeButtonClick()
    {
        if (_currentProcess is not null)
        {
            // Comes before FinishProcess, which clears _currentProcess.
            ProcessSpeedup.FinishFree(_currentProcess, SpeedUpCost, SelectedRecipeTab!.Recipe.Duration);
            FinishProcess();
            AudioManager?.PlaySound(SoundConfig.SpeedUp);
        }
    }

    private void OnTimeIsOut() => FinishProcess();

    /// <summary>The product can be taken at once; the process manager follows in its next round.</summary>
    private void FinishProcess()
    {
        // Ending twice does no harm: once the field is null, a timer that runs out after a
        // speed-up finds nothing to do.
        if (_currentProcess is { } process)
        {
            process.FinishProcess();
            _currentProcess = null;
            // Searches all tabs, as the player may be looking at another recipe when the time runs
            // out. The field is already null here, so the update below can show the product as
            // ready.
            _recipeTabs.Find(tab => tab.State.ProcessItem == process)?.State.Complete();
            UpdateSelectedRecipe();
        }
    }

    private void Collect(RecipeTabModel tab, EntityCraftItem craft)
    {
        var product = craft.Product;
        var context = new AnchorContext().AddAnchor(product.Reference, SelectedRecipeDisplay.GetAnchorId(product.Reference));
        // If the product can't be booked, the craft stays in the workshop and can be collected
        // later.
        if (!ItemManager.Apply(new Transaction(product, Analytics.TransactionSource.CRAFT, context)))
        {
            _selectedRecipeDisplay.Button.ShowTooltip("ui.merge.hint.no_free_space");
            return;
        }

        // Without a source to fly from in this window, the product is kept for ShowUnseen.
        if (context.GetAnimationSources(product.Reference) is null)
        {
            _unseen.Add(product);
        }

        MapTooltipController.RemovePermanentTooltip(Model.Entity).SafeForget();
        // Has to precede UpdateSelectedRecipe, which would otherwise find the craft and offer it
        // again.
        CraftingManager.RemoveCraft(WorkshopId);
        tab.State.Reset();
        UpdateSelectedRecipe();
        AudioManager?.PlaySound(SoundConfig.FactoryItemDrop);
        Dispatcher.Dispatch(new CraftEvent(CraftEvent.COMPLETED, craft.RecipeId, product));
        if (!IsOfUse(tab.Recipe))
        {
            // It has gone to the quest, which ends on the map.
            Hide().SafeForget();
        }
    }

    private void ShowUnseen()
    {
        if (_unseen.Count > 0)
        {
            // Hands over a copy of the list, so that clearing it below doesn't empty what is being
            // shown.
            Handover.Show([.. _unseen], new LocationTransactionContext(Model.Entity.GetPivot(PivotType.Middle).WorldPosition));
            _unseen.Clear();
        }
    }

    [EventHandler(CraftingProcessEvent.REMOVE)]
    private void OnCraftRemoved(IEntity entity)
    {
        if (entity != Model.Entity)
        {
            return;
        }

        _currentProcess = null;
        // No craft is left if the product was taken before this event came; then no tab changes.
        // After FinishProcess it just sets the same state again.
        if (CraftingManager.GetCraft(WorkshopId) is { } craft && _recipeTabs.Find(tab => tab.Recipe.Id == craft.RecipeId) is { } done)
        {
            done.State.Complete();
            UpdateSelectedRecipe();
        }
    }
}
