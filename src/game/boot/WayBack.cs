using Core.GameState;
using Core.Localization;
using Core.PlayerProfile;
using Engine.Platform;
using Game.Core;
using Game.Location;

namespace Game;

/// <summary>
/// When a place can't be entered, says so and leads the player to one that can. Where the game couldn't even begin, the
/// saved game may be to blame, and the player may begin anew. Nobody is led anywhere while a file is lost that all places need.
/// </summary>
public sealed class WayBack : ILateTick
{
    private readonly HashSet<string> _tried = [];
    private Flow<bool>? _leading;
    private string? _lastPlace;
    private int _knownLosses;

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

    // Most files are only read when somebody needs them.
    void ILateTick.LateTick()
    {
        if (LostFiles.Version != _knownLosses)
        {
            _knownLosses = LostFiles.Version;
            if (WholeContent.FindLost() is not null)
            {
                Lead().SafeForget();
            }
        }
    }

    // Without the first loading screen the game goes on, and there is no place yet to lead to.
    [EventHandler(GameStateEvent.FAILED)]
    private void OnFailed(Type currState)
    {
        if (currState != typeof(InitState))
        {
            Lead().SafeForget();
        }
    }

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
        string? lost;
        while ((lost = WholeContent.FindLost()) is null)
        {
            var place = FindPlace();
            var choice = await Ask(place is not null);
            while (choice == Choice.BeginAnew && !await SetGameAside())
            {
                choice = await Ask(place is not null);
            }

            switch (choice)
            {
                case Choice.Sail when await Enter(place!):
                    return true;

                case Choice.Quit:
                    Application.Current.Quit();
                    return false;

                case Choice.BeginAnew:
                    Application.Current.Restart();
                    return false;
            }
        }

        await Tell(lost);
        Application.Current.Quit();
        return false;
    }

    private string? FindPlace()
    {
        if (_lastPlace is null)
        {
            _tried.Add(Starter.Destination);
        }

        var places = Locations.Configs.Select(config => config.ID)
            .Where(id => Locations.Get(id) is not CoreModel { Record.State: LocationState.PENDING_UNLOCK })
            .Prepend(GameStarter.DEFAULT_LOCATION);
        return (_lastPlace is null ? places : places.Prepend(_lastPlace)).Where(IsWhole).FirstOrDefault(_tried.Add);
    }

    private bool IsWhole(string place) => Locations.Get(place).Config.FindLost() is null;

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

    private async Flow<bool> SetGameAside()
    {
        try
        {
            Profile.SetAside();
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[WayBack] The saved game can't be set aside: {error.Message}");
            await SystemServices.Current.Ask(
                Texts.Localize("profile.unsaved.title"), Texts.Localize("profile.unsaved.text"), Texts.Localize("alert.popup.ok"));
            return false;
        }
    }

    // The texts themselves may be lost.
    private static async Flow Tell(string lost) => await SystemServices.Current.Ask(
        WholeContent.Say("content.lost.title", "A file is missing"), WholeContent.Describe(lost), WholeContent.Say("place.closed.Quit", "Quit"));

    private async Flow<Choice> Ask(bool hasPlace)
    {
        var lost = LostFiles.All.FirstOrDefault();
        var isOldGame = _lastPlace is null && !Profile.IsNew && lost is null;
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

        var title = lost is not null ? "content.lost.title" : hasPlace ? "place.closed.title" : "loading.failed.title";
        var text = lost is not null ? WholeContent.Describe(lost) : Texts.Localize(hasPlace ? "place.closed.text" : "place.none.text");
        text += isOldGame ? " " + Texts.Localize("place.closed.anew") : "";
        while (true)
        {
            // Closing the question is no answer.
            var answer = await SystemServices.Current.Ask(
                Texts.Localize(title), text, [.. choices.Select(choice => Texts.Localize($"place.closed.{choice}"))]);
            if (answer >= 0)
            {
                return choices[answer];
            }
        }
    }
}
