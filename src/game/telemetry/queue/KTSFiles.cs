using Core.Common;
using Core.JsonCore;
using Engine.Files;

namespace Core.Analytics;

/// <summary>
/// Keeps the records that the server doesn't have yet, in up to five files of which the first is the newest. The game
/// hands over what changes; <see cref="Write"/> puts it on the disk and may run on any thread.
/// </summary>
internal sealed partial class KTSFiles
{
    public const string KTS_OBJECT = "KTS.json";
    public const string KTS_QUEUE = "Queue.{0}.txt";
    public const int BATCH_SIZE = 2000;
    public const int BATCH_COUNT = 5;

    // What is left of a disk belongs to the player's progress.
    private const long RoomForOthers = 50_000_000;

    private readonly Lock _changes = new();
    private readonly Lock _disk = new();
    private List<string> _lines = [];
    private KTSObject? _object;
    private bool _isReplaced;

    // Belong to whoever holds the disk.
    private int _newestCount;
    private bool _newestIsTorn;

    public void Add(KTSObject state, string? line = null)
    {
        lock (_changes)
        {
            _object = state;
            if (line is not null)
            {
                _lines.Add(line);
            }
        }
    }

    /// <summary>From now on only these lines count, whatever the files hold.</summary>
    public void Replace(IEnumerable<string> lines)
    {
        lock (_changes)
        {
            _lines = [.. lines];
            _isReplaced = true;
        }
    }

    /// <summary>Writes what has changed since the last time. After a failure the next call tries it again.</summary>
    public void Write()
    {
        lock (_disk)
        {
            if (DataFolder.FreeRoom < RoomForOthers)
            {
                return;
            }

            var (state, lines, isReplaced) = TakeChanges();
            try
            {
                if (state is not null)
                {
                    Persistence.Save(KTS_OBJECT, Json.Serialize(state));
                }

                if (isReplaced)
                {
                    BeginAnew(lines);
                    isReplaced = false;
                }

                while (lines.Count > 0)
                {
                    Append(lines);
                }
            }
            catch
            {
                GiveBack(state, lines, isReplaced);
                throw;
            }
        }
    }

    private static string Name(int index) => string.Format(null, KTS_QUEUE, index);

    private static string Place(int index) => Path.Combine(Persistence.PATH, Name(index));

    private static string Text(List<string> lines, int count) => string.Concat(lines.Take(count).Select(line => line + '\n'));

    private (KTSObject? Object, List<string> Lines, bool IsReplaced) TakeChanges()
    {
        lock (_changes)
        {
            var changes = (_object, _lines, _isReplaced);
            (_object, _lines, _isReplaced) = (null, [], false);
            return changes;
        }
    }

    private void GiveBack(KTSObject? state, List<string> lines, bool isReplaced)
    {
        lock (_changes)
        {
            _object ??= state;
            if (!_isReplaced)
            {
                _lines.InsertRange(0, lines);
                _isReplaced = isReplaced;
            }
        }
    }

    // A process that ends in between leaves lines that the server has already, and loses none.
    private void BeginAnew(List<string> lines)
    {
        var count = Math.Min(lines.Count, BATCH_SIZE);
        SafeFile.Write(Place(0), Text(lines, count));
        for (var i = BATCH_COUNT - 1; i > 0; i--)
        {
            Persistence.Delete(Name(i));
        }

        (_newestCount, _newestIsTorn) = (count, false);
        lines.RemoveRange(0, count);
    }

    /// <summary>Moves lines to the newest file, as many as it has room for.</summary>
    private void Append(List<string> lines)
    {
        if (_newestCount >= BATCH_SIZE)
        {
            Rotate();
        }

        MendNewest();
        var count = Math.Min(lines.Count, BATCH_SIZE - _newestCount);
        _newestIsTorn = true;
        SafeFile.Append(Place(0), Text(lines, count));
        _newestIsTorn = false;
        _newestCount += count;
        lines.RemoveRange(0, count);
    }

    private void Rotate()
    {
        // After a rotation that failed halfway there is a gap, and only what comes before it has to move.
        var count = Enumerable.Range(0, BATCH_COUNT).TakeWhile(i => Persistence.Exists(Name(i))).Count();
        if (count == BATCH_COUNT)
        {
            Log.Warning("[KTS] Service: queue limit exceeded!");
        }

        Log.Warning($"[KTS] Service: queue rotation for {Math.Min(count + 1, BATCH_COUNT)} batches!");
        for (var i = Math.Min(count, BATCH_COUNT - 1); i > 0; i--)
        {
            Persistence.Move(Name(i - 1), Name(i), @override: true);
        }

        (_newestCount, _newestIsTorn) = (0, false);
    }

    private void MendNewest()
    {
        if (_newestIsTorn)
        {
            var text = Persistence.LoadUnsafe(Name(0)) ?? "";
            SafeFile.Write(Place(0), text[..(text.LastIndexOf('\n') + 1)]);
            _newestIsTorn = false;
        }
    }
}
