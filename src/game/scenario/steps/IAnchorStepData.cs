namespace Game.Scenario.ScenarioSteps;

/// <summary>A step about elements of the canvas, which it finds by the names of their anchors.</summary>
public interface IAnchorStepData
{
    IEnumerable<string> Anchors { get; }
}
