/*
 * Listens to the log from construction to Dispose and sorts each line of level Error or above into
 * expected or unexpected. ThrowIfUnexpected reports the second kind whenever it is polled, and
 * ThrowIfMissing belongs at the end, once every expected error has had its chance to come. The
 * lock guards the lines and the queue, which Hear fills on whatever thread writes the log.
 */
using Engine;

namespace Driver;

/// <summary>Keeps the log and tells expected errors from others.</summary>
internal sealed class LogWatch : IDisposable
{
    private readonly Lock _lock = new();
    private readonly List<LogLine> _lines = [];
    private readonly Queue<LogLine> _unexpected = [];
    /// <summary>
    /// Maps each expected part of a text to whether a matching error has come.
    /// </summary>
    private readonly Dictionary<string, bool> _expected = [];

    public LogWatch() => Log.Written += Hear;

    public IReadOnlyList<LogLine> Lines
    {
        get
        {
            lock (_lock)
            {
                // A copy, so a caller can enumerate it while new lines are added.
                return [.. _lines];
            }
        }
    }

    /// <summary>
    /// Must come before the error is logged, since Hear decides at once. Expecting the same part
    /// again keeps a mark already set.
    /// </summary>
    public void Expect(string part) => _expected.TryAdd(part, false);

    public void ThrowIfUnexpected()
    {
        lock (_lock)
        {
            if (_unexpected.TryDequeue(out var line))
            {
                // Only the oldest error is reported; the rest are dropped, so a later call does
                // not throw for them again.
                _unexpected.Clear();
                throw new InvalidOperationException($"The game logged an error: {line.Text}", line.Exception);
            }
        }
    }

    public void ThrowIfMissing()
    {
        foreach (var (part, came) in _expected)
        {
            if (!came)
            {
                throw new InvalidOperationException($"The game never logged the expected error '{part}'.");
            }
        }
    }

    public void Dispose() => Log.Written -= Hear;

    private void Hear(LogLine line)
    {
        lock (_lock)
        {
            _lines.Add(line);
            if (line.Level < LogLevel.Error)
            {
                return;
            }

            // One line marks only one part: if "load" and "load failed" are both expected, "load
            // failed" marks just whichever is found first.
            if (_expected.Keys.FirstOrDefault(part => line.Text.Contains(part, StringComparison.Ordinal)) is { } expected)
            {
                _expected[expected] = true;
            }
            else
            {
                _unexpected.Enqueue(line);
            }
        }
    }
}
