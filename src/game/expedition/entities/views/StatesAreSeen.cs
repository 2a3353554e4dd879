using Core.UI.StateView;
using Engine.Assets;
using Game.Expedition.Entities.Behaviours;

namespace Game.Expedition.Entities.Views;

/// <summary>Finds things with a picture for a state that they never have, or without one for a state that they do have.</summary>
public sealed class StatesAreSeen : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (thing, place) in content.Find<Entity>())
        {
            if (thing.SceneObject.Get<StateViewContainer>()?.States is not { } drawn)
            {
                continue;
            }

            var behaviours = new List<IHasStates>();
            thing.SceneObject.GetAll(behaviours);
            var known = behaviours.SelectMany(behaviour => behaviour.States).ToList();
            foreach (var state in drawn.Except(known))
            {
                content.Fail(place, $"it is never in the state '{state}'; it knows {(known.Count == 0 ? "none" : string.Join(", ", known))}");
            }

            foreach (var state in behaviours.Select(behaviour => behaviour.States).Where(states => states.Any(drawn.Contains)).SelectMany(states => states).Except(drawn))
            {
                content.Fail(place, $"it has no picture for the state '{state}'");
            }
        }
    }
}
