using System.Diagnostics;

namespace Core.Common.Scopes;

/// <summary>Lends a stopwatch that stands at zero until the scope is disposed.</summary>
public readonly struct StopwatchScope : IDisposable
{
    private readonly Stopwatch _stopwatch;

    private StopwatchScope(Stopwatch stopwatch) => _stopwatch = stopwatch;

    public static StopwatchScope Create(out Stopwatch stopwatch) =>
        new(stopwatch = PoolUtility<Stopwatch>.Pull());

    public void Dispose()
    {
        _stopwatch.Reset();
        PoolUtility<Stopwatch>.Push(_stopwatch);
    }
}
