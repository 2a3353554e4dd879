using Core.UI.StateView;
using Core.UI.Utils;
using Engine.Motion;

namespace Core.UI.Components;

/// <summary>Sets parameters of the animator beside it each time both are switched on, since it forgets them in between.</summary>
public sealed class AnimatorAutoStarter : Component
{
    public required IReadOnlyList<AnimatorParameter> Parameters { get; init; }

    protected override void OnEnable()
    {
        if (SceneObject.Get<Animator>() is { } animator)
        {
            animator.Rebind();
            AnimatorHelper.ApplyParameters(animator, Parameters);
        }
    }
}
