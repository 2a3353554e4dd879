/*
 * Names the tutorial keys that code refers to, so that callers share one spelling.
 * GameTutorialRecord saves such strings in the profile and compares them exactly, so a changed
 * value would no longer match what players have already saved; the constant's name can change
 * freely.
 */
namespace Game.Tutorial;

/// <summary>Keys of tutorials that code asks for. Content may use others as well.</summary>
public static class GameTutorialCommonMarks
{
    public const string P001PEQuest02 = "P_001PE_Quest02";
    /// <summary>
    /// Name and value differ in more than underscores: the value has a hyphen, which an identifier
    /// can't hold. Copy the value, don't derive it from the name.
    /// </summary>
    public const string P001PETutorial31A = "P_001PE_Tutorial_3-1_A";
    public const string P001PeTutorial64A = "P_001PE_Tutorial_6-4_A";
    public const string P001PEQuest05T01 = "P_001PE_Quest05_T01";
    public const string P001PEQuest05T02 = "P_001PE_Quest05_T02";
    public const string P001PEQuest05T03 = "P_001PE_Quest05_T03";
    public const string P001PEQuest010T01 = "P_001PE_Quest010_T01";
    public const string P001PEQuest012T01 = "P_001PE_Quest012_T01";
    public const string M002MLQuest02Search = "M_002ML_Quest02_Search";
    public const string M001MLQuest06 = "M_001ML_Quest06";
    public const string M001MLQuest07Map = "M_001ML_Quest07_Map";
    public const string LootboxSoftHint = "Lootbox_SoftHint";
    public const string M001MLTutorial0 = "M_001ML_Tutorial_0";
    public const string MergeFactoryTutorial = "MergeFactoryTutorial";
    public const string RewardChestFree = "RewardChestFree";
    public const string RewardChestExpedition = "RewardChestExpedition";
    public const string MetaFarmContent1 = "MetaFarmContent1";
    /// <summary>
    /// A key of its own. Having MetaFarmContent1 doesn't imply it, since keys are looked up whole
    /// and not by prefix; the same goes for the MergeFactoryTutorial pair.
    /// </summary>
    public const string MetaFarmContent1Completed = "MetaFarmContent1Completed";
    public const string MergeFactoryTutorialCompleted = "MergeFactoryTutorialCompleted";

    /// <summary>Those that code also gives as a signal, with <see cref="GameTutorialEvent.COMPLETED_STEP"/>.</summary>
    public static IReadOnlyList<string> Signals { get; } = [P001PEQuest012T01];
}
