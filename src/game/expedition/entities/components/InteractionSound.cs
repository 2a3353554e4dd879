using Core.Audio;

namespace Game.Expedition.Entities.EntityComponents;

/// <summary>What an object is made of, and so what it sounds like when somebody works on it.</summary>
public enum InteractionSoundType
{
    Custom = 0,
    Grass = 1,
    Bush = 2,
    Tree = 3,
    Stone = 4,
    BuildingProcess = 5,
    Water = 6,
    Wire = 7,
    ScrapMetal = 8,
}

public sealed class InteractionSound : Component
{
    public InteractionSoundType Sound { get; init; }

    /// <summary>For <see cref="InteractionSoundType.Custom"/>.</summary>
    public AudioReference? AudioReference { get; init; }
}
