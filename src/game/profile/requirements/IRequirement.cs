namespace Game.Requirements;

/// <summary>A condition that designers write into configs. It only holds data; a checker measures it.</summary>
public interface IRequirement;

/// <summary>A requirement that can tell the player what is missing.</summary>
public interface IRequirementMessage
{
    /// <summary>The localization key of the text.</summary>
    string Message { get; }
}

/// <summary>Measures the requirements of some classes.</summary>
public interface IRequirementChecker
{
    bool Check(IRequirement requirement);
}
