using Core.GameState;
using Core.Localization;
using Core.PlayerProfile;
using Engine.Assets;
using Engine.Platform;
using Game.Core;
using Game.Location;

namespace Game;

/// <summary>
/// When a place can't be entered, says so and leads the player to one that can. Where the game couldn't even begin, the
/// saved game may be to blame, and the player may begin anew.
/// </summary>
public sealed class WayBack
{
    private readonly HashSet<string> _tried = [];
    private Flow<bool>? _leading;
    private string? _lastPlace;

    private enum Choice
    {
        Quit,
        BeginAnew,
        Sail,
    }

    [Inject]
    private GameStarter Starter { get; set; } = null!;

    [Inject]
    private LocationManager Locations { get; set; } = null!;

    [Inject]
    private ProfileManager Profile { get; set; } = null!;

    [Inject]
    private ILocalizationManager Texts { get; set; } = null!;

    /// <summary>Ends with true when the player is in a place again, and with false when they leave the game.</summary>
    public Flow<bool> Lead() => _leading is { IsCompleted: false } ? _leading : _leading = LeadToPlace();

    [EventHandler(GameStateEvent.FAILED)]
    private void OnFailed() => Lead().SafeForget();

    [EventHandler(GameStateEvent.CHANGED)]
    private void OnArrived(Type currState)
    {
        if (currState != typeof(InitState))
        {
            _lastPlace = Locations.Location;
            _tried.Clear();
        }
    }

    private async Flow<bool> LeadToPlace()
    {
        if (_lastPlace is null)
        {
            _tried.Add(Starter.Destination);
        }

        while (true)
        {
            var place = FindPlace();
            switch (await Ask(place is not null))
            {
                case Choice.Sail when await Enter(place!):
                    return true;

                case Choice.Quit:
                    Application.Current.Quit();
                    return false;

                case Choice.BeginAnew:
                    Profile.SetAside();
                    Application.Current.Restart();
                    return false;
            }
        }
    }

    private string? FindPlace()
    {
        var places = Locations.Configs.Select(config => config.ID)
            .Where(id => Locations.Get(id) is not CoreModel { Record.State: LocationState.PENDING_UNLOCK })
            .Prepend(GameStarter.DEFAULT_LOCATION);
        return (_lastPlace is null ? places : places.Prepend(_lastPlace)).FirstOrDefault(_tried.Add);
    }

    private async Flow<bool> Enter(string place)
    {
        try
        {
            await Starter.Enter(place);
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error, $"[WayBack] {place} can't be entered either: {error.Message}");
            return false;
        }
    }

    private async Flow<Choice> Ask(bool hasPlace)
    {
        var isOldGame = _lastPlace is null && !Profile.IsNew && AssetStore.Current.Catalogue.LostFiles.Count == 0;
        var choices = new List<Choice>();
        if (!hasPlace)
        {
            choices.Add(Choice.Quit);
        }

        if (isOldGame)
        {
            choices.Add(Choice.BeginAnew);
        }

        if (hasPlace)
        {
            choices.Add(Choice.Sail);
        }

        var text = Texts.Localize(hasPlace ? "place.closed.text" : "place.none.text");
        var title = Texts.Localize(hasPlace ? "place.closed.title" : "loading.failed.title");
        text += isOldGame ? " " + Texts.Localize("place.closed.anew") : "";
        while (true)
        {
            var answer = await SystemServices.Current.Ask(title, text, choices.ConvertAll(choice => Texts.Localize($"place.closed.{choice}")));
            if (answer >= 0)
            {
                return choices[answer];
            }
        }
    }
}
