using Core.Admin.Cheat;
using Core.Common;
using Core.PlayerProfile;

namespace Game.Cheats;

/// <summary>Moves the game's clock, so that nobody has to wait for what takes hours.</summary>
public sealed class TimeCheatProvider : ICheatProvider
{
    private static readonly (string Label, long Seconds)[] s_steps =
    [
        ("-1d", -86400), ("-1h", -3600), ("-10m", -600), ("-5m", -300), ("-1m", -60),
        ("1m", 60), ("5m", 300), ("10m", 600), ("1h", 3600), ("1d", 86400),
    ];

    private CheatItem.GroupH? _timelapseCheatItem;

    public IEnumerable<CheatList> Cheats
    {
        get
        {
            _timelapseCheatItem = new(s_steps.Select(step => new CheatItem.Button(step.Label, () => Move(step.Seconds), CheatAction.None))) { Title = Offset };
            return [new CheatList("Time", _timelapseCheatItem)];
        }
    }

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    private static string Offset =>
        (TimeMachine.Timelapse < 0 ? "-" : "") + Time.Format(TimeMachine.Timelapse, TimeFormat.dd_hh_mm_ss);

    private void Move(long seconds)
    {
        TimeMachine.Timelapse += seconds;
        ProfileManager.Timelapse = TimeMachine.Timelapse;
        _timelapseCheatItem!.Title = Offset;
    }
}
