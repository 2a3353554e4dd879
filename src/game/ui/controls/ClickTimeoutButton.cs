namespace Core.UI.Components;

/// <summary>A button that is deaf for half a second after each click, so that a nervous finger acts only once.</summary>
public sealed class ClickTimeoutButton : Engine.Ui.Button
{
    public const double CLICK_TIMEOUT = 0.5;

    private double _nextClickTime = double.NegativeInfinity;

    public override void Click()
    {
        if (TryHandleClick())
        {
            base.Click();
        }
    }

    /// <summary>Whether a click counts now; if so, the next half second begins.</summary>
    public bool TryHandleClick()
    {
        var now = Clock.Current.RealTime;
        if (now <= _nextClickTime)
        {
            return false;
        }

        _nextClickTime = now + CLICK_TIMEOUT;
        return true;
    }
}
