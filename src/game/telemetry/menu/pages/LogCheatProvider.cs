using System.Globalization;
using Core.Admin.Cheat;

namespace Game.Cheats;

/// <summary>The last lines of the log, the newest first.</summary>
public sealed class LogCheatProvider : ICheatProvider, IDisposable
{
    private const int Longest = 100;

    // Any thread may write a line.
    private readonly Lock _lock = new();
    private readonly Queue<string> _lines = new();

    public LogCheatProvider() => Log.Written += Keep;

    public IEnumerable<CheatList> Cheats
    {
        get
        {
            lock (_lock)
            {
                return [new CheatList("Log", _lines.Reverse().Select(line => new CheatItem.Text(line)).ToArray())];
            }
        }
    }

    public void Dispose() => Log.Written -= Keep;

    private void Keep(LogLine line)
    {
        var time = Clock.Current.Now.ToString("HH:mm:ss", CultureInfo.InvariantCulture);
        var mark = line.Level == LogLevel.Info ? "" : $"{line.Level}: ";
        lock (_lock)
        {
            _lines.Enqueue($"{time}  {mark}{line.Text}");
            if (_lines.Count > Longest)
            {
                _lines.Dequeue();
            }
        }
    }
}
