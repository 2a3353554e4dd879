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

    /// <summary>
    /// Who holds it while the merge board is open. What may lie over the board waits in this one's name: for everything but that.
    /// </summary>
    public static readonly object Board = new();

    // Whoever holds it for as long as the player wants; none for those who let nobody else come first.
    private readonly List<object?> _lasting = [];
    private int _passing;
    private int _waiting;
    private double _lastChange;
    private double _busySince;

    /// <summary>Whether something new may be shown: nothing else goes on, and the player has taken a breath since.</summary>
    public bool IsFree => IsFreeFor(owner: null);

    /// <summary>Whether somebody waits for their turn. What the player wants meanwhile comes first.</summary>
    public bool IsAwaited => _waiting > 0;

    private bool IsQuiet => IsQuietFor(Breath);

    /// <summary>The same for somebody who isn't in their own way.</summary>
    public bool IsFreeFor(object? owner) => !IsTakenFrom(owner)
        && (IsQuiet || Clock.Current.Time >= _busySince + (_passing == 0 ? Patience : LongPatience));

    /// <summary>Whether anybody else shows something for as long as the player wants.</summary>
    public bool IsTakenFrom(object? owner)
    {
        foreach (var holder in _lasting)
        {
            if (holder is null || holder != owner)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Keeps everything else waiting until the result is disposed. Several may hold at once.</summary>
    /// <param name="isLasting">
    /// Whether it stays as long as the player wants, as a window does. What passes by itself keeps nobody waiting for ever.
    /// </param>
    /// <param name="owner">Who may go on showing things meanwhile, such as a scenario that has locked the buttons.</param>
    public IDisposable Hold(bool isLasting = false, object? owner = null)
    {
        Change(isLasting);
        if (isLasting)
        {
            _lasting.Add(owner);
        }
        else
        {
            _passing++;
        }

        return new Disposable(() =>
        {
            Change(isLasting);
            if (isLasting)
            {
                _lasting.Remove(owner);
            }
            else
            {
                _passing--;
            }
        });
    }

    /// <summary>Waits until something new may be shown, then holds the player's attention for it. One goes on at a time.</summary>
    public async Flow<IDisposable> Take(CancellationToken token = default, object? owner = null)
    {
        await Wait(token, owner);
        return Hold(isLasting: true);
    }

    /// <summary>
    /// The same for something that the player may deal with by themselves until then, or make impossible. Then there is no turn.
    /// </summary>
    /// <param name="isNeedless">Whether they have.</param>
    /// <param name="pause">Seconds without anything else, if a breath isn't enough: whoever has less time comes first.</param>
    /// <param name="token">Ends the wait.</param>
    public async Flow<IDisposable?> TakeUnless(Func<bool> isNeedless, float pause = 0, CancellationToken token = default)
    {
        await WaitUntil(() => isNeedless() || (IsFree && (IsQuietFor(pause) || Clock.Current.Time >= _busySince + LongPatience)), token);
        return isNeedless() ? null : Hold(isLasting: true);
    }

    /// <summary>Waits for the same moment. It belongs to whoever begins at once.</summary>
    public Flow Wait(CancellationToken token = default, object? owner = null) => WaitUntil(() => IsFreeFor(owner), token);

    private bool IsQuietFor(float seconds) => _passing == 0 && Clock.Current.Time >= _lastChange + seconds;

    private async Flow WaitUntil(Func<bool> isOver, CancellationToken token)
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
            await Flow.WaitUntil(isOver, token);
        }
        finally
        {
            _waiting--;
        }
    }

    private void Change(bool isLasting)
    {
        if (isLasting || IsQuiet)
        {
            _busySince = Clock.Current.Time;
        }

        _lastChange = Clock.Current.Time;
    }
}
