using Core.Items;

namespace Game.Quests.Tasks;

/// <summary>A task that is done by getting an item, for those who give it to the player.</summary>
public interface IExpeditionItemTaskModel
{
    ItemReference Reference { get; }

    int Count { get; }
}
