using Game.Expedition.Blueprints;

namespace Game.Expedition.Features.Interaction;

public static class BlueprintExtensions
{
    /// <summary>Whether it stays however often the player deals with it.</summary>
    public static bool Stays(this EntityConfig blueprint) =>
        blueprint.HasComponent<MultipleEntity>() || blueprint.HasComponent<IsPermanent>();

    /// <summary>Whether nothing stands there any more once the player has dealt with it.</summary>
    public static bool MakesRoom(this EntityConfig blueprint) => !blueprint.HasComponent<Upgradable>() && !blueprint.Stays();
}
