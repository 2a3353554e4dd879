namespace Game.Quests;

/// <summary>
/// Something that happens when a quest begins or ends. A new kind of step is a class of these and its
/// <see cref="QuestStepModel{TConfig, TRecord}"/>.
/// </summary>
public abstract class QuestStepConfig
{
    /// <summary>The kind of step, for reports.</summary>
    public string Type => GetType().Name.Replace("StepConfig", "");

    /// <summary>The class that does what is written here.</summary>
    public abstract Type ModelType { get; }
}
