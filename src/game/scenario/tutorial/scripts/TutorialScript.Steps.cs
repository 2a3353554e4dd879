namespace Game.Tutorial;

public abstract partial class TutorialScript<TConfig>
{
    /// <summary>One step of a script. One that is passive is never where the next visit goes on.</summary>
    protected sealed record TutorialStepData(Func<Flow> Method, string Key, bool Passive = false)
    {
        public static implicit operator TutorialStepData((Func<Flow> Method, string Key) step) => new(step.Method, step.Key);

        public static implicit operator TutorialStepData((Func<Flow> Method, string Key, bool Passive) step) =>
            new(step.Method, step.Key, step.Passive);
    }
}
