using Core.UI.Components.Window;
using Driver;
using Engine.Input;
using Game.Merge;

/// <summary>
/// Goes on with the story, but does other things in between, with as much sense, and hardly ever rests. All that they do
/// stands in their diary.
/// </summary>
internal sealed partial class WaywardPlayer(HeadlessHost game, Random random, IReadOnlyList<Whim> whims, List<string> diary) : SensiblePlayer(game)
{
    // Seconds: in which the game may come to show something.
    private const double Moment = 1.2;

    private readonly HeadlessHost _game = game;
    private readonly Monkey _monkey = new(game, random, isPlayer: true);
    private readonly double _waywardness = 0.05 + (random.NextDouble() * 0.25);
    private readonly double _haste = 0.1 + (random.NextDouble() * 0.5);
    private Whim _whim;
    private int _deedsLeft;

    /// <summary>One deed of a sensible person. Some hands only come to those who do nothing for a moment.</summary>
    public void PullTogether()
    {
        Pace = 1;
        Act();
    }

    /// <summary>One deed, whatever they feel like.</summary>
    public void FollowWhims()
    {
        Pace = _haste;
        if (_deedsLeft == 0 && random.NextDouble() < _waywardness)
        {
            // It is what comes in the wrong moment that games stumble over.
            _whim = random.Next(4) == 0 ? Whim.Meddle : AnyOf(whims);
            _deedsLeft = random.Next(1, random.Next(3) == 0 ? 40 : 8);
        }

        if (_deedsLeft == 0)
        {
            Act();
            return;
        }

        _deedsLeft--;
        if (!IsTravelling && !Listen() && (random.Next(4) == 0 || !SeeToWindow()))
        {
            Think(_whim.ToString());
            Follow(_whim);
        }

        Rest(Pause * Pace * random.NextDouble());
    }

    /// <summary>
    /// Opens the board or a window before a lesson goes on with which the game has begun, and may lose on the board what it needs.
    /// </summary>
    public void ForestallLesson()
    {
        _game.Until(() => _game.CanTap("Settings") || _game.Clock.RealTime > 5);
        OpenSomething();
        if (Find<IMergeContext>() is { IsBoardOpen: true } merge)
        {
            _game.Press(Key.Escape);
            _game.Frames(random.Next(40));
            if (!merge.IsBoardOpen && random.Next(2) == 0)
            {
                Think("throw everything away");
                LoseEverything();
            }
        }
    }

    protected override void Think(string thought)
    {
        base.Think(thought);
        diary.Add(thought);
    }

    private bool SeeToWindow()
    {
        if (!Get<WindowManager>().HasActive)
        {
            return false;
        }

        if (random.Next(3) > 0)
        {
            return Improve() || CloseWindow();
        }

        TapButtons(random.Next(4));
        return true;
    }

    private T AnyOf<T>(IReadOnlyList<T> choice) => choice[random.Next(choice.Count)];
}
