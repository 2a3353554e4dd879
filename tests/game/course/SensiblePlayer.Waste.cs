using Game.Expedition.Features.Interaction;
using Game.Expedition.Navigation;
using Game.Merge.Data;
using Game.Merge.Extensions;

/// <summary>What is left to somebody who has used up all that was there.</summary>
internal partial class SensiblePlayer
{
    /// <summary>Nothing on the board, nothing in the baskets, and nothing near that could be cleared for more.</summary>
    public static void LoseEverything()
    {
        foreach (var piece in Pieces.ToList())
        {
            if (piece.GetComponent<StorageItemComponent>() is { } basket)
            {
                while (basket.ReduceAmount())
                {
                }
            }
            else if (Merge.Config.GetChain(piece.Reference) is not null)
            {
                Merge.Record.RemoveItem(piece.Id);
            }
        }

        var map = Context.Model!.Map!;
        foreach (var thing in map.Entities.Where(Get<NavigationManager>().CheckNavigationToEntity).ToList())
        {
            if (thing.Tags.Count == 0 && thing.EntityConfig.HasComponent<SearchItems>() && thing.EntityConfig.MakesRoom())
            {
                Context.Model.Record.RemoveEntity(thing.InstanceId);
                map.RemoveEntity(thing);
            }
        }
    }
}
