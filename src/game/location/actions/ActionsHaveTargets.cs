using Engine.Assets;

namespace Game.Location.Actions;

/// <summary>
/// Only templates can give an action the object that it works on. One that is written in JSON would never do anything.
/// </summary>
public sealed class ActionsHaveTargets : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (action, place) in content.Find<ITargetAction>())
        {
            if (!action.HasTarget && !IsShared(place))
            {
                content.Fail(place, $"{action.GetType().Name} has no target");
            }
        }
    }

    // What several actions share leaves the target to each of them.
    private static bool IsShared(string place) => place.EndsWith(" parameters", StringComparison.Ordinal);
}
