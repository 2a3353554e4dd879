using Driver;
using Engine.Platform;

/// <summary>Leads players through the start to where they can play.</summary>
internal static class StartedGames
{
    /// <summary>Whether the player is on an island, at home included, and not on the way there.</summary>
    public static bool IsInPlace() => Application.Current.Tags.GetValueOrDefault("MState") is "CoreState" or "MetaState";

    /// <summary>Agrees to what the game asks at its start, and waits until the player is in a place.</summary>
    public static void Arrive(this HeadlessHost game)
    {
        game.Until(() => game.Services.Question is not null || IsInPlace(), 20);
        if (game.Services.Question is not null)
        {
            game.Services.Answer(0);
        }

        game.Until(IsInPlace, 20);
    }
}
