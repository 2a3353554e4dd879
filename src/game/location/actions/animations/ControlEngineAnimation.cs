/*
 * Writes one animator parameter and completes at once, without waiting for any animation that
 * follows. Operation picks the setter, and only the value property that matches it is read; a
 * trigger reads none.
 */
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Sets a parameter of an animator.</summary>
public sealed class ControlEngineAnimation : TargetAction<Animator>
{
    public string ParameterName { get; init; } = "";

    /// <summary>
    /// Left out, this is Trigger, the zero value, and BoolValue, IntValue and FloatValue are then
    /// ignored.
    /// </summary>
    public AnimatorOperation Operation { get; init; }

    public bool BoolValue { get; init; }

    public int IntValue { get; init; }

    public float FloatValue { get; init; }

    protected override Flow OnExecute(Animator target, CancellationToken token)
    {
        switch (Operation)
        {
            case AnimatorOperation.Trigger:
                target.SetTrigger(ParameterName);
                break;
            case AnimatorOperation.Boolean:
                target.SetBool(ParameterName, BoolValue);
                break;
            case AnimatorOperation.Integer:
                target.SetInteger(ParameterName, IntValue);
                break;
            case AnimatorOperation.Float:
                target.SetFloat(ParameterName, FloatValue);
                break;
            default:
                // Reached by a number outside the enum, such as 4; Execute wraps the error with
                // the context's name.
                throw new InvalidOperationException($"There is no kind of parameter {Operation}.");
        }

        return Flow.Completed;
    }
}
