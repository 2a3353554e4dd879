using Game.Map.MapSelection;
using Game.Meta;

/// <summary>Sails from place to place.</summary>
internal partial class SensiblePlayer
{
    private const int Boredom = 10;

    private int _idle;

    /// <param name="place">The name of a button of the sea map.</param>
    protected void Travel(string place)
    {
        Think("sail to " + place);
        if (CloseBoard())
        {
            return;
        }

        if (game.TryFind(nameof(MapSelectionWindow)) is not null || TapIfThere("Open/Map"))
        {
            TapIfThere($"{nameof(MapSelectionWindow)}/{place}");
        }
    }

    /// <summary>Nobody wants anything here. Perhaps they do at home.</summary>
    private void GoWhereSomebodyWaits()
    {
        Think("wait for the next quest");
        if (++_idle <= Boredom)
        {
            return;
        }

        _idle = 0;
        if (Merge.Config is HomeLocationConfig)
        {
            TapIfThere("Travel");
        }
        else
        {
            Travel("Home");
        }
    }
}
