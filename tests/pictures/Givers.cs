/*
 * Photographs what the things at home hand out, in one session: the ready harvest, its price, a
 * gift, a chest from closed to taken, and the same home 700 seconds later. Two map entities are
 * first marked as paid for, without which their bubbles would not be there to tap.
 */
using Core.Items;
using Game.Expedition.Features.Interaction;
using Game.TamselECS;

/// <summary>The things at home that give something, and the window of a chest.</summary>
internal static class Givers
{
    /// <summary>
    /// Numbers of entities on the home map, as GetEntity takes them; they must follow the map when
    /// it changes.
    /// </summary>
    private const int Heap = 24;
    private const int Stall = 25;

    public static void Save(string folder)
    {
        using var game = NewGame.AtHome();

        // As the story does it later.
        foreach (var id in new[] { Heap, Stall })
        {
            Get<IEcsController>().GetEntity(id).Add<InteractionVerified>();
        }

        game.Seconds(4);
        Save("home");
        game.Tap("HarvestReadyTooltip/Paper");
        game.Seconds(1);
        Save("price");
        game.Tap("FreeGeneratorInlay/Gift/Paper");
        game.Seconds(0.5);
        Save("gift");
        // Nothing is tapped here: the chest window comes by itself after the gift.
        game.Seconds(2);
        Save("chest");
        game.Tap("RewardChestPopup/Body/Open");
        game.Seconds(0.3);
        Save("chest_shakes");
        game.Seconds(2);
        Save("chest_open");
        game.Tap("RewardChestPopup/Body/Take");
        game.Seconds(0.6);
        Save("chest_taken");
        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("2 Pots2"), "picture"));
        game.Seconds(700);
        Save("home_later");

        void Save(string name) => game.SavePicture(Path.Combine(folder, $"givers_{name}.png"));
    }
}
