using Engine.Input;

namespace Core.Common.Components;

public sealed partial class EventSystemContainer
{
    private readonly List<IBackButtonListener?> _listeners = [];
    private bool _backLocked;

    /// <summary>Something that the back button, or Escape, can close.</summary>
    public interface IBackButtonListener
    {
        /// <summary>
        /// What lies over all places of the game has a layer above 0. It answers before whatever came later in those below, and stays
        /// when the player travels.
        /// </summary>
        int Layer => 0;

        void OnBackButton();
    }

    public bool BackLocked => _backLocked;

    public static void LockBackButton()
    {
        if (Instance is { } instance)
        {
            instance._backLocked = true;
        }
    }

    public static void UnlockBackButton()
    {
        if (Instance is { } instance)
        {
            instance._backLocked = false;
        }
    }

    /// <summary>From now on the button speaks to this listener, until it leaves or another one comes over it.</summary>
    public void RegisterBackButtonListener(IBackButtonListener? listener)
    {
        if (listener is not null)
        {
            _listeners.Insert(_listeners.FindLastIndex(other => other is null || other.Layer <= listener.Layer) + 1, listener);
        }
    }

    public void UnregisterBackButtonListener(IBackButtonListener? listener)
    {
        if (_listeners.LastIndexOf(listener) is >= 0 and var index)
        {
            _listeners.RemoveAt(index);
        }
    }

    private void TellBackButton()
    {
        if (!InputState.Current.WentDown(Key.Escape))
        {
            return;
        }

        while (_listeners is [.., Component { IsDestroyed: true }])
        {
            _listeners.RemoveAt(_listeners.Count - 1);
        }

        // A listener that is switched off still keeps the button from those below it.
        if (_listeners is [.., var listener] && listener is not Component { IsActiveAndEnabled: false })
        {
            listener?.OnBackButton();
        }
    }
}
