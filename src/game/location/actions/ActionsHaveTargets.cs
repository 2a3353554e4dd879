using Engine.Assets;

namespace Game.Location.Actions;

/// <summary>
/// An action that is written in JSON works on the thing of the map for which it runs. One for the canvas would never do
/// anything: only templates can give it a target.
/// </summary>
public sealed class ActionsHaveTargets : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (action, place) in content.Find<ITargetAction>())
        {
            if (action is { IsForCanvas: true, HasTarget: false } && !IsShared(place))
            {
                content.Fail(place, $"{action.GetType().Name} has no target: only templates can use it, for the canvas");
            }
        }
    }

    // What several actions share leaves the target to each of them.
    private static bool IsShared(string place) => place.EndsWith(" parameters", StringComparison.Ordinal);
}
