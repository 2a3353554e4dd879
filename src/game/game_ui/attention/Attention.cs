using Core.Common;

namespace Game.UI;

/// <summary>
/// Lets the player look at one thing at a time. Whoever shows something worth watching holds their attention for so long;
/// whoever wants to show something of its own accord takes it, and so waits for its turn.
/// </summary>
public sealed class Attention
{
    // Seconds. Without a breath the next thing would begin in the very moment in which the last one ends.
    private const float Breath = 0.7f;

    // Seconds. Whoever never rests on the map must hear of the next quest all the same: without a breath, and in the end
    // whatever goes on.
    private const float Patience = 12;
    private const float LongPatience = 20;

    private int _passing;
    private int _lasting;
    private int _waiting;
    private double _lastChange;
    private double _busySince;

    /// <summary>Whether something new may be shown: nothing else goes on, and the player has taken a breath since.</summary>
    public bool IsFree => _lasting == 0 && (IsQuiet || Clock.Current.Time >= _busySince + (_passing == 0 ? Patience : LongPatience));

    /// <summary>Whether somebody waits for their turn. What the player wants meanwhile comes first.</summary>
    public bool IsAwaited => _waiting > 0;

    private bool IsQuiet => _lasting + _passing == 0 && Clock.Current.Time >= _lastChange + Breath;

    /// <summary>Keeps everything else waiting until the result is disposed. Several may hold at once.</summary>
    /// <param name="isLasting">
    /// Whether it stays as long as the player wants, as a window does. What passes by itself keeps nobody waiting for ever.
    /// </param>
    public IDisposable Hold(bool isLasting = false)
    {
        Count(isLasting, 1);
        return new Disposable(() => Count(isLasting, -1));
    }

    /// <summary>Waits until something new may be shown, then holds the player's attention for it. One goes on at a time.</summary>
    public async Flow<IDisposable> Take(CancellationToken token = default)
    {
        await Wait(token);
        return Hold(isLasting: true);
    }

    /// <summary>Waits for the same moment. It belongs to whoever begins at once.</summary>
    public async Flow Wait(CancellationToken token = default)
    {
        if (_waiting++ == 0)
        {
            // However busy the player was before.
            _busySince = Clock.Current.Time;
        }

        try
        {
            // What has led here may only be about to be shown.
            await Flow.NextFrame(token);
            await Flow.WaitUntil(() => IsFree, token);
        }
        finally
        {
            _waiting--;
        }
    }

    private void Count(bool isLasting, int change)
    {
        if (isLasting || IsQuiet)
        {
            _busySince = Clock.Current.Time;
        }

        _lasting += isLasting ? change : 0;
        _passing += isLasting ? 0 : change;
        _lastChange = Clock.Current.Time;
    }
}
