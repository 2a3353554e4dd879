namespace Game.Effects;

/// <summary>The effects that code and content can ask for. The numbers are saved in content.</summary>
public enum EffectKey
{
    None = 0,
    MergeHighlight = 1,
    MergeHighlightBlocked = 2,
    MergeHighlightFollow = 3,
    QuestMergeItemHighlight = 4,
    BuildingHighlight9X9 = 5,
    BuildingHighlight6X6 = 6,
    Explosion01 = 7,
    ItemsTrailIdle = 8,
    ItemsTrailFly = 9,
    BuildingUpgrade = 10,
    BuildingConstruction = 11,
    Merge = 12,
    TileTutorial = 13,
    MergeHighlightTutorial = 14,
    ChestStone = 15,
    ChestGrass = 16,
    ChestWood = 17,
    MergeButtonHighlight = 18,
}
