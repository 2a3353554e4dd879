/*
 * Answers a failed interaction that lacked some item by looking at what was lacking. Energy and
 * coins open the bank at their own section; any other item starts a search on the next frame.
 */
using Bank;
using Core.GameState;
using Core.Items;
using Game.Expedition.Search.Model;
using Game.Search;
using Game.Search.Strategy;
using Game.TamselECS;
using ItemConfig = Game.Items.ItemConfig;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Helps the player to get what an object wants: the shop sells energy and coins, the rest can be found.</summary>
public sealed class ShowItemOnMapSystem(
    SearchService searchService, ItemConfig itemConfig, BankMediator bankMediator, IGameStateContext gameStateContext)
    : ReactiveSystem
{
    private const float Patience = 1;

    /// <summary>
    /// Without a tracker the search runs all the same, only unreported.
    /// </summary>
    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    /// <summary>
    /// Both components are needed: an interaction that failed for another reason carries no lack to
    /// read in Execute.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionFailed>().Include<LackOfResources>();

    protected override void Execute(Entity entity)
    {
        var item = entity.Get<LackOfResources>().Lack.Reference;
        if (item.Equals(itemConfig.Energy))
        {
            ShowBank(BankPopupModel.ENERGY);
        }
        else if (item.Equals(itemConfig.Coin))
        {
            ShowBank(BankPopupModel.COIN);
        }
        else
        {
            RunSearch(item).SafeForget();
        }
    }

    /// <summary>
    /// The suffix marks where the bank was opened from: a source "map" becomes "map_exploration".
    /// </summary>
    private void ShowBank(string type) =>
        bankMediator.Show(new BankPopupModel(gameStateContext.AnalyticsSource + "_exploration", type), Patience);

    private async Flow RunSearch(ItemReference item)
    {
        // Puts tracking and search off until Execute has returned.
        await Flow.NextFrame(CancellationToken);
        SearchTracker?.TrackSearch(item, SearchSource.ENTITY_INTERACTION);
        searchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(item, self: false));
    }
}
