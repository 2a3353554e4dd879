using Engine.Motion;

namespace Core.Common.Extensions;

public static class AnimatorExtension
{
    /// <summary>Starts the animator anew; what is on the screen shows its first state at once.</summary>
    public static void RebindAndReset(this Animator animator)
    {
        animator.Rebind();
        if (animator.SceneObject.IsActive)
        {
            animator.Evaluate();
        }
    }
}
