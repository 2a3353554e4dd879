using Game.Map.MapSelection;

/// <summary>Sails from place to place.</summary>
internal sealed partial class SensiblePlayer
{
    /// <param name="place">The name of a button of the sea map.</param>
    private void Travel(string place)
    {
        Think("sail to " + place);
        if (CloseBoard())
        {
            return;
        }

        if (game.TryFind(nameof(MapSelectionWindow)) is null)
        {
            game.Tap("Open/Map");
            game.Seconds(1);
        }

        game.Tap($"{nameof(MapSelectionWindow)}/{place}");
        game.Seconds(1);
    }
}
