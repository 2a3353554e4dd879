/*
 * Switches a generator on the map between a filled and an empty look. SetFill does nothing when
 * the object has no state container, and a tap has no effect here.
 */
using Core.UI.StateView;
using Game.Expedition.Entities.Behaviours;

namespace Game.Expedition;

/// <summary>Looks different when there is something to take.</summary>
public sealed class ResourceGeneratorBehaviour : EntityBehaviour, ITapHandler, IHasStates
{
    private const string Filled = "Filled";
    private const string Empty = "Empty";

    public IReadOnlyList<string> States => [Filled, Empty];

    public void SetFill(bool filled) => SceneObject.Get<StateViewContainer>()?.State = filled ? Filled : Empty;

    public void Execute(bool userInput)
    {
    }
}
