using Core.GameState;
using Core.UI.Components.Window;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.Features.Tooltips;
using Game.Meta;
using Game.TamselECS;
using Game.UI;
using Game.UI.Transition;

namespace Game.Map.MapSelection;

/// <summary>A boat that takes the player along: home, or to wherever they choose on the map.</summary>
public sealed class Boat : EntityBehaviour, ITapHandler
{
    private readonly bool _sailsHome;

    public bool SailsHome => _sailsHome;

    // The systems of the map answer the tap.
    public void Execute(bool userInput)
    {
    }
}

/// <summary>Does for whoever taps a boat what the buttons for journeys do.</summary>
public sealed class SailSystem(IGameStateManager stateManager, WindowManager windowManager, UITutorialLocker uiTutorialLocker) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<TapTarget>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        if (mapEntity.Behaviour is not Boat boat || uiTutorialLocker.Check())
        {
            return;
        }

        if (boat.SailsHome)
        {
            stateManager.Enter<MetaState, DefaultTransition>().SafeForget();
        }
        else
        {
            windowManager.Show(new MapSelectionModel());
        }
    }
}
