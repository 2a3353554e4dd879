using Core.Common;
using Core.UI;
using Game.Location;

namespace Game.Expedition.MapTooltips;

/// <summary>One opening of a bubble over an object of the map.</summary>
/// <param name="templateKey">The address of its view.</param>
/// <param name="tapCallback">What a tap on it does.</param>
public abstract class MapTooltipModel(string templateKey, Func<Flow>? tapCallback) : UIModel(templateKey)
{
    private const long LifeTime = 3000;

    /// <summary>The bubble has gone.</summary>
    public event Action? Closing;

    public event Action? OnTapped;

    /// <summary>Set when the player taps the object instead of the bubble; the view then acts as if it had been tapped.</summary>
    public bool Tapped
    {
        get;
        set
        {
            var isNew = value && !field;
            field = value;
            if (isNew)
            {
                OnTapped?.Invoke();
            }
        }
    }

    /// <summary>
    /// Whether it has opened by itself, just now. A hand that is on its way to something else hasn't seen it yet, so taps go
    /// through it.
    /// </summary>
    public bool IsUnasked { get; set; }

    /// <summary>Whether the hand itself has called for it. Then it may be pressed also where it comes right under that hand.</summary>
    public bool IsCalledFor { get; set; }

    public IPivot? Pivot { get; set; }

    public Func<Flow>? TapCallback { get; } = tapCallback;

    /// <summary>When it closes by itself, unless it is permanent. In Unix milliseconds of the game's clock.</summary>
    public long CloseAfter { get; private set; } = TimeMachine.NowUnixMilliseconds() + LifeTime;

    /// <summary>Whether a second tap on the object counts as a tap on the bubble.</summary>
    public virtual bool HandleDoubleTap => true;

    public void ResetTimer() => CloseAfter = TimeMachine.NowUnixMilliseconds() + LifeTime;

    public void AboutToClose() => Closing?.Invoke();

    public override void Destroy()
    {
        base.Destroy();
        Closing = null;
    }
}
