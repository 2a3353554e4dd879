/*
 * Puts two checkboxes on the "!General" page: one flips KTS.Active, the other starts and ends a
 * loop that logs a dummy event after each SpamInterval. The loop runs while _spammer is true, and
 * Dispose cancels the token that its delay waits on.
 */
using Core.Admin.Cheat;

namespace Core.Analytics;

/// <summary>Switches reporting, and floods the server to see what it bears.</summary>
public sealed class KTSCheatProvider : ICheatProvider, IDisposable
{
    private const float SpamInterval = 0.01f;

    private readonly CancellationTokenSource _ending = new();
    private bool _spammer;

    public IEnumerable<CheatList> Cheats =>
    [
        new CheatList("!General", new CheatItem.GroupH(
            new CheatItem.Checkbox("KTS", KTS.Active, _ => KTS.Switch()),
            new CheatItem.Checkbox("Spam KTS", _spammer, _ => SwitchSpammer())) { Title = "Analytics" }),
    ];

    [Inject]
    private KTS KTS { get; set; } = null!;

    public void Dispose() => _ending.Cancel();

    private bool SwitchSpammer()
    {
        _spammer = !_spammer;
        // Called for both directions: when _spammer has just become false, the loop's condition
        // fails at once and nothing is sent.
        Spam().SafeForget();
        return _spammer;
    }

    private async Flow Spam()
    {
        while (_spammer)
        {
            await Flow.Delay(SpamInterval, _ending.Token);
            KTS.LogEvent("dummy", new() { ["payload"] = Rng.Range(0, int.MaxValue) });
        }
    }
}
