using Core.Admin.Cheat;
using Core.Analytics;

namespace Game.Cheats.MemoryTest;

/// <summary>Raises the alarm about memory without a reason, to see whether it is heard.</summary>
public sealed class MemoryLeakageCheatProvider : ICheatProvider
{
    public IEnumerable<CheatList> Cheats => [new CheatList("MemoryTest", new CheatItem.Button("Track memory_leakage_detected event", Track))];

    [Inject(Optional = true)]
    private KTS? KTS { get; set; }

    private void Track() => KTS?.LogEvent("memory_leakage_detected");
}
