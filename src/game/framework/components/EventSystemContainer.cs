using Engine.Ui;

namespace Core.Common.Components;

/// <summary>
/// Decides whether the player's input counts: the pointer works while nothing blocks it, and the back button speaks to
/// whoever listened last.
/// </summary>
public sealed partial class EventSystemContainer : ComponentSingleton<EventSystemContainer>, IUpdate, ILateUpdate
{
    /// <summary>Told in every frame, and at each change, whether input is on.</summary>
    public event Action<bool>? OnCounter;

    public static PointerEvents? EventSystem => Instance is null ? null : PointerEvents.Current;

    void IUpdate.Update()
    {
        if (_counter == 0 && !_backLocked)
        {
            TellBackButton();
        }
    }

    void ILateUpdate.LateUpdate() => SetInputEnabled(_counter < 1);
}
