using Core.Common;

namespace Game.UI;

/// <summary>
/// Lets the player look at one thing at a time. Whoever shows something worth watching holds their attention for so long;
/// whoever wants to show something of its own accord takes it, and so waits for its turn.
/// </summary>
public sealed class Attention
{
    // Without a pause the next thing would begin in the very moment in which the last one ends.
    private const float Breath = 0.7f;

    private int _holders;
    private double _freeSince;

    /// <summary>Whether nothing goes on that the player should see undisturbed.</summary>
    public bool IsFree => _holders == 0;

    private bool IsRested => IsFree && Clock.Current.Time >= _freeSince + Breath;

    /// <summary>Keeps everything else waiting until the result is disposed. Several may hold at once.</summary>
    public IDisposable Hold()
    {
        _holders++;
        return new Disposable(Release);
    }

    /// <summary>Waits until nothing else is going on and the player has taken a breath, then holds their attention. One goes on at a time.</summary>
    public async Flow<IDisposable> Take(CancellationToken token = default)
    {
        while (!IsRested)
        {
            await Flow.WaitUntil(() => IsRested, token);
        }

        return Hold();
    }

    private void Release()
    {
        _holders--;
        _freeSince = Clock.Current.Time;
    }
}
