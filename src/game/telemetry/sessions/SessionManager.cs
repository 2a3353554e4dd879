/*
 * Keeps a list of play sessions, reports their start, progress and end as analytics events, and
 * saves the list as JSON. Setup loads the list, closes what an earlier run left open and starts a
 * new session; KeepAlive then adds the time played every 60 seconds. Application signals close,
 * resume or restart the last session, the only one that is ever counted. Changes to the list go
 * through Persist, which serializes it at once and leaves the saving to Write, possibly on another
 * thread. The lock and _text keep such writes and Cleanup from undoing each other.
 */
using System.Globalization;
using Core.Common;
using Core.Diagnostic;
using Core.JsonCore;
using Core.Setup;

namespace Core.Analytics;

/// <summary>Measures how long the player plays. Who comes back within five minutes goes on with the same session.</summary>
[Setup(Grant = [SetupID.Session])]
public sealed class SessionManager : ISetupable, IDisposable
{
    public const int LIMIT = 100;
    public const string SESSION_FILE = "Sessions.json";

    private const float ReportInterval = 60;
    private const int LongestBreak = 300;

    private readonly CancellationTokenSource _ending = new();
    private List<Session> _sessions = [];
    /// <summary>
    /// Set by Setup and cleared by Deactivate. Without it the timer and the signal handlers do
    /// nothing, except Cleanup, which still deletes the file.
    /// </summary>
    private bool _active;
    private bool _report = true;

    // What the file has to hold; none once it is to be gone. Whoever writes, writes the latest.
    private readonly Lock _file = new();
    private volatile string? _text;

    /// <summary>When the present session began.</summary>
    public static long SessionTimestamp { get; private set; } = TimeMachine.NowUnixSeconds();

    public int SessionID => Last?.ID ?? 0;

    [Inject]
    private KTS KTS { get; set; } = null!;

    [Inject(Optional = true)]
    private IDiagnostic? Diagnostic { get; set; }

    private Session? Last => _sessions.LastOrDefault();

    public Flow<bool> Setup()
    {
        _active = true;
        _sessions = Load();
        // The id that StartSession will give the new session, set early so that it is in place
        // when the close events below are sent.
        KTS.SetParameter("session_id", SessionID + 1);
        KTS.SetParameter("session_version", Device.Version);
        foreach (var session in _sessions.Where(session => session.Status == Session.OPEN))
        {
            // Till is the time of discovery, not of the last play. Duration stays as last saved,
            // so play after the last count is not included.
            session.Till = TimeMachine.NowUnixSeconds();
            session.Status = Session.UNCLOSED;
            Track("close", session);
        }

        StartSession();
        KeepAlive().SafeForget();
        return Flow.FromResult(true);
    }

    /// <summary>Counts and keeps nothing any more.</summary>
    public void Deactivate() => _active = false;

    public void Dispose() => _ending.Cancel();

    private static List<Session> Load()
    {
        try
        {
            // A missing file, unreadable text or a JSON null all end in an empty list, so
            // numbering begins again at 1.
            return Json.Deserialize<List<Session>>(Persistence.LoadUnsafe(SESSION_FILE) ?? "") ?? [];
        }
        catch (Exception error)
        {
            Log.Info($"[Session] {SESSION_FILE} can't be read and begins anew: {error.Message}");
            return [];
        }
    }

    /// <summary>Whether the computer has slept since the session last showed a sign of life. Nobody has played meanwhile.</summary>
    private static bool HasSlept(Session session) => TimeMachine.NowUnixSeconds() - session.Live > ReportInterval + LongestBreak;

    private void StartSession()
    {
        SessionTimestamp = TimeMachine.NowUnixSeconds();
        // SessionID still means the previous session here: after 7 comes 8, and with an empty list
        // the first is 1. Once the session is added, SessionID gives the new id.
        var session = new Session { ID = SessionID + 1, From = SessionTimestamp, Live = SessionTimestamp };
        _sessions.Add(session);
        Track("start", session);
        KTS.SetParameter("session_id", SessionID);
        Persist();
        Diagnostic?.SetTag("MSessionID", SessionID.ToString(CultureInfo.InvariantCulture));
    }

    private async Flow KeepAlive()
    {
        // The loop has no exit of its own; the wait gets the token that Dispose cancels. While the
        // session is closed or the manager inactive, it keeps turning without counting.
        while (true)
        {
            await Flow.Delay(ReportInterval, _ending.Token);
            if (!_active || Last is not { Status: Session.OPEN } session)
            {
                continue;
            }

            if (HasSlept(session))
            {
                // Ends the old session at its last sign of life and opens a new one. With Live at
                // 1000 and the clock at 2000, the gap of 1000 exceeds 360, so Till becomes 1000
                // and none of the gap is counted.
                HandleRestart();
            }
            else
            {
                session.Count(TimeMachine.NowUnixSeconds());
                Track("alive", session);
                Persist(meanwhile: true);
            }
        }
    }

    [EventHandler(ApplicationEventSignal.PAUSE)]
    [EventHandler(ApplicationEventSignal.QUIT)]
    private void CrownSession()
    {
        // Whoever ends the game while it is out of sight has stopped playing before.
        if (_active && Last is { Status: Session.OPEN } session)
        {
            if (!HasSlept(session))
            {
                session.Count(TimeMachine.NowUnixSeconds());
            }

            // After a count Live is the present; after a sleep it is the last sign of life. A
            // resume measures the break from here, so a long sleep leads to a new session.
            session.Till = session.Live;
            session.Status = Session.CLOSED;
            Track("close", session);
            Persist();
        }
    }

    [EventHandler(ApplicationEventSignal.RESUME)]
    private void ResumeSession()
    {
        if (!_active)
        {
            return;
        }

        var now = TimeMachine.NowUnixSeconds();
        // With Till at 1000, a return at 1300 continues the session and one at 1301 starts
        // another.
        if (Last is not { } session || now - session.Till > LongestBreak)
        {
            StartSession();
            return;
        }

        // Moving Live forward keeps the break out of Duration, which goes on from its old value.
        // From now marks the latest return, not the first start.
        session.From = session.Live = now;
        session.Till = 0;
        session.Status = Session.OPEN;
        Track("start", session);
        Persist();
    }

    [EventHandler(ApplicationEventSignal.RESTART)]
    private void HandleRestart()
    {
        if (_active)
        {
            CrownSession();
            StartSession();
        }
    }

    [EventHandler(ApplicationEventSignal.CLEANUP)]
    private void Cleanup()
    {
        _sessions.Clear();
        // Waits for a running write, then deletes its file. A write that gets the lock later finds
        // no text and can't bring the file back.
        lock (_file)
        {
            _text = null;
            Persistence.Delete(SESSION_FILE);
        }
    }

    private void Track(string action, Session session) => KTS.LogEvent("session_" + action, new()
    {
        ["session_id"] = session.ID,
        ["session_from"] = session.From,
        ["session_till"] = session.Till,
        ["duration"] = session.Duration,
        ["status"] = session.Status,
    });

    /// <param name="meanwhile">Whether the game goes on while the disk takes its time.</param>
    private void Persist(bool meanwhile = false)
    {
        // Drops the oldest beyond the limit: 101 sessions lose one, 40 lose none.
        _sessions.RemoveRange(0, Math.Max(0, _sessions.Count - LIMIT));
        // Serialized before any task starts, so the other thread gets a finished text and never
        // reads the changing list.
        _text = Json.Serialize(_sessions);
        if (meanwhile)
        {
            _ = Task.Run(Write);
        }
        else
        {
            Write();
        }
    }

    /// <summary>
    /// Exceptions end here, since nobody awaits the background task. The text is already taken when
    /// saving fails, but the next Persist serializes the whole list again. Every failure is logged
    /// as an error, and only the first also as an exception.
    /// </summary>
    private void Write()
    {
        try
        {
            lock (_file)
            {
                // One that began later may have written all of it.
                if (Interlocked.Exchange(ref _text, null) is { } text)
                {
                    Persistence.Save(SESSION_FILE, text);
                }
            }
        }
        catch (Exception error)
        {
            Log.Error($"[Session] Persist Exception ({error.GetType()}) - {error.Message}");
            if (_report)
            {
                _report = false;
                Log.Exception(error);
            }
        }
    }
}
