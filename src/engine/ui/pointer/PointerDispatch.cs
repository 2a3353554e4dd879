using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Finds who handles an event, and tells all of its components that do.</summary>
internal static class PointerDispatch
{
    /// <summary>The nearest object, from one upward, with a component that is on and passes the test.</summary>
    public static SceneObject? FindHandler(SceneObject? from, Func<Component, bool> handles)
    {
        for (var place = from?.Transform; place is not null; place = place.Parent)
        {
            var components = place.SceneObject.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i].IsActiveAndEnabled && handles(components[i]))
                {
                    return place.SceneObject;
                }
            }
        }

        return null;
    }

    /// <summary>
    /// Tells each component of an object that handles the event. A fault in one is logged and does not keep the event
    /// from the others.
    /// </summary>
    public static void Tell<THandler, TArgument>(SceneObject? target, TArgument argument, Action<THandler, TArgument> call)
        where THandler : class
    {
        if (!target.IsAlive())
        {
            return;
        }

        for (var i = 0; i < target.Components.Count; i++)
        {
            if (target.Components[i] is not THandler handler || !target.Components[i].IsEnabled)
            {
                continue;
            }

            try
            {
                call(handler, argument);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
