using Engine.Assets;

namespace Engine.Motion;

/// <summary>Finds views that wait for an event which none of their animations raises.</summary>
public sealed class AwaitedEventsAreRaised : IContentRule
{
    /// <inheritdoc/>
    public void Check(ContentCheck content)
    {
        foreach (var (awaits, field, value, place) in content.FindMarked<AwaitsAttribute>())
        {
            var animator = (value as AnimatorWaiter)?.SceneObject.Get<Animator>();
            foreach (var name in awaits.Events.Where(name => animator?.Knows(name) != true))
            {
                content.Fail(place, $"{field} waits for '{name}', which no animation raises");
            }
        }
    }
}
