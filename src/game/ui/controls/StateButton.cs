using Core.UI.StateView;

namespace Core.UI.Components;

/// <summary>A switch that shows itself in the states "On" and "Off". Bind a button's click to <see cref="OnClick"/>.</summary>
public sealed class StateButton : Component
{
    private const string On = "On";
    private const string Off = "Off";

    public StateViewContainer? StateViewContainer { get; set; }

    public Action? Changed { get; set; }

    /// <summary>Writing it shows nothing; <see cref="SetState"/> does.</summary>
    public bool State { get; set; }

    public void OnClick() => SetState(!State, notify: true);

    public void SetState(bool state, bool notify)
    {
        State = state;
        if (StateViewContainer is not null)
        {
            StateViewContainer.State = state ? On : Off;
        }

        if (notify)
        {
            Changed?.Invoke();
        }
    }
}
