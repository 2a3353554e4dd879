namespace Game.Meta.Buildings;

/// <summary>Lets a building draw attention to itself.</summary>
public sealed class BuildingPulsation : Component
{
    public BuildingPulsationSwitch Action { get; init; } = new();

    public Flow Execute(Living context, BuildingPulsationType type) => Action.Execute(context, type);
}
