namespace Game.Scenario;

/// <summary>A step as designers write it. It is shared by all scenarios that run it, and never changes.</summary>
public abstract class ScenarioStepData
{
    private readonly string _id = "";

    /// <summary>Names the step in reports; mostly empty.</summary>
    public string ID => _id;

    public virtual string Name => GetScenarioStepType().Name.Replace("ScenarioStep", "");

    /// <summary>Whether the step can end without another one beside it.</summary>
    public virtual bool EndsByItself => true;

    /// <summary>The class that does what is written here.</summary>
    public abstract Type GetScenarioStepType();
}

/// <summary>The data of one class of steps.</summary>
public abstract class ScenarioStepData<TStep> : ScenarioStepData
    where TStep : ScenarioStep
{
    public sealed override Type GetScenarioStepType() => typeof(TStep);
}
