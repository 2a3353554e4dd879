using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>A bubble over something that may give the player more than its price says.</summary>
public interface IInteractionRewardModel
{
    IEntity Entity { get; }
}

/// <summary>The several things that an object wants, to be given piece by piece.</summary>
public sealed class MapComplexInteractionTooltipModel(
    IEntity entity, IEnumerable<IPack> items, Action<IPack> onTooltipItemTap, Func<Flow>? tapCallback)
    : MapTooltipModel(Address, tapCallback), IInteractionRewardModel
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/ComplexInteraction";

    public IEntity Entity { get; } = entity;

    public IReadOnlyList<IPack> Items { get; } = [.. items];

    /// <summary>Gives one of them.</summary>
    public Action<IPack> OnTooltipItemTap { get; } = onTooltipItemTap;

    /// <summary>Whether all has been given.</summary>
    public bool CheckItems => Entity.EntityConfig.GetComponent<InteractionCost>().Packs.All(IsCollected);

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    public bool IsCollected(IPack pack) =>
        Context.Model!.Record.GetCollectedItems(Entity.InstanceId).Contains(pack.Reference);

    /// <summary>Lets the interaction begin, if all has been given.</summary>
    public bool StartInteraction()
    {
        if (!CheckItems)
        {
            return false;
        }

        TapCallback?.Invoke().SafeForget();
        return true;
    }
}
