using Game.Expedition.Entities.Views;
using Game.Location.Actions;

namespace Game.Expedition.Entities.Reactions;

/// <summary>A motion of a whole map object. It needs no target: it moves the object on whose behalf it runs.</summary>
public abstract class Reaction : IAction
{
    public Flow Execute(Living? context, CancellationToken token = default)
    {
        var thing = ActionRun.ObjectOf(context);
        return thing.IsAlive() && thing.Get<EntityLook>() is { } look ? Play(look, token) : Flow.Completed;
    }

    protected abstract Flow Play(EntityLook look, CancellationToken token);
}
