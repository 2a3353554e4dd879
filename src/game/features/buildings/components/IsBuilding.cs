using Engine.Assets;
using Game.TamselECS;

namespace Game.Meta.Buildings;

/// <summary>Marks a building. All stages of one building have the same type, and share what the player has given to it.</summary>
public sealed class IsBuilding : IComponent
{
    [field: Needed]
    public string Type { get; init; } = "";

    /// <summary>Whether it can't become any better.</summary>
    public bool IsFinished { get; init; }
}
