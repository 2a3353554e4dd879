/*
 * Applies a list of parameters to an animator one by one; a null list changes nothing.
 */
using Core.UI.StateView;
using Engine.Motion;

namespace Core.UI.Utils;

public static class AnimatorHelper
{
    /// <summary>Sets the parameters in their order.</summary>
    public static void ApplyParameters(Animator animator, IReadOnlyList<AnimatorParameter>? parameters)
    {
        foreach (var parameter in parameters ?? [])
        {
            parameter.Apply(animator);
        }
    }
}
