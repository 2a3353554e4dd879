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
                content.Fail(place, $"it never has the state '{state}', but {(known.Count == 0 ? "none" : string.Join(", ", known))}");
            }

            // Who looks different in some states must do so in all, or would keep the last look.
            var shown = behaviours.Where(behaviour => behaviour.States.Any(drawn.Contains));
            foreach (var state in shown.SelectMany(behaviour => behaviour.States).Except(drawn))
            {
                content.Fail(place, $"it has no picture for the state '{state}'");
            }
        }
    }
}
