using Core.UI.StateView;
using Core.UI.Utils;
using Engine.Motion;

namespace Core.UI.Components;

/// <summary>Sets parameters of an animator each time both are switched on, since it forgets them in between.</summary>
public sealed class AnimatorAutoStarter : Component
{
    /// <summary>The one beside it, unless another is given.</summary>
    public Animator? Target { get; init; }

    public required IReadOnlyList<AnimatorParameter> Parameters { get; init; }

    protected override void OnEnable()
    {
        if ((Target ?? SceneObject.Get<Animator>()) is { } animator)
        {
            animator.Rebind();
            AnimatorHelper.ApplyParameters(animator, Parameters);
        }
    }
}
