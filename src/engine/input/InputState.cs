using System.Numerics;

namespace Engine.Input;

/// <summary>
/// What hands do in this frame. The window, or a test, reports events at any time; each frame begins by turning them
/// into one consistent state. Positions are pixels from the upper left corner.
/// </summary>
public sealed class InputState
{
    private readonly List<Touch> _touches = [];
    private readonly List<Touch> _reported = [];
    private readonly HashSet<Key> _keysDown = [];
    private readonly List<Key> _reportedKeys = [];
    private float _reportedWheel;
    private string _reportedText = "";

    /// <summary>The input of the running game.</summary>
    public static InputState Current { get; set; } = new();

    /// <summary>Fingers that are down or were lifted in this frame, in the order in which they came down.</summary>
    public IReadOnlyList<Touch> Touches => _touches;

    /// <summary>Where the mouse is, also while no button is down.</summary>
    public Vector2 MousePosition { get; private set; }

    /// <summary>How far the wheel was turned in this frame; away from the player is positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>Text typed in this frame.</summary>
    public string Text { get; private set; } = "";

    /// <summary>True when any key, button or finger went down in this frame.</summary>
    public bool AnyWentDown { get; private set; }

    /// <summary>True in the frame in which the key went down.</summary>
    public bool WentDown(Key key) => _keysDown.Contains(key);

    /// <summary>A finger, or the left mouse button, came down, moved or was lifted.</summary>
    public void Report(Touch touch)
    {
        MousePosition = touch.Position;
        _reported.Add(touch with { Seen = Clock.Current.FrameStart });
    }

    /// <summary>The mouse moved with no button down.</summary>
    public void ReportMouse(Vector2 position) => MousePosition = position;

    /// <summary>The wheel was turned.</summary>
    public void ReportWheel(float steps) => _reportedWheel += steps;

    /// <summary>A key went down.</summary>
    public void Report(Key key) => _reportedKeys.Add(key);

    /// <summary>Text was typed.</summary>
    public void ReportText(string text) => _reportedText += text;

    /// <summary>Takes every finger from the game, as when the window loses the focus.</summary>
    public void ReleaseAll()
    {
        var fingers = _touches.Concat(_reported).GroupBy(touch => touch.Id).Select(finger => finger.Last()).ToList();
        _reported.AddRange(fingers.Select(last => last with { Phase = TouchPhase.Ended, IsCancelled = true }));
    }

    /// <summary>
    /// Turns what was reported into this frame's state. A finger changes its phase once a frame at most, so that a
    /// quick tap is seen as down in one frame and as lifted in the next. What it did after the change waits too: a
    /// finger comes down where it came down, however fast it moves on.
    /// </summary>
    internal void BeginFrame()
    {
        Wheel = _reportedWheel;
        _reportedWheel = 0;
        Text = _reportedText;
        _reportedText = "";
        _keysDown.Clear();
        _keysDown.UnionWith(_reportedKeys);
        _reportedKeys.Clear();

        for (var i = _touches.Count - 1; i >= 0; i--)
        {
            if (_touches[i].Phase == TouchPhase.Ended)
            {
                _touches.RemoveAt(i);
            }
            else
            {
                _touches[i] = _touches[i] with { Phase = TouchPhase.Held };
            }
        }

        var anyBegan = TakeReportedTouches();
        AnyWentDown = anyBegan || _keysDown.Count > 0;
    }

    private bool TakeReportedTouches()
    {
        var anyBegan = false;
        var kept = 0;
        for (var i = 0; i < _reported.Count; i++)
        {
            var report = _reported[i];
            var index = _touches.FindIndex(touch => touch.Id == report.Id);
            if (index < 0)
            {
                if (report.Phase == TouchPhase.Began)
                {
                    _touches.Add(report);
                    anyBegan = true;
                }
            }
            else if (_touches[index].Phase == TouchPhase.Held)
            {
                _touches[index] = report;
            }
            else
            {
                _reported[kept++] = report;
            }
        }

        _reported.RemoveRange(kept, _reported.Count - kept);
        return anyBegan;
    }
}
