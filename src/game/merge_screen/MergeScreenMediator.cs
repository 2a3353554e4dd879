using Game.Kovra;

namespace Game.UI;

/// <summary>Tells the location's services that there is a merge screen.</summary>
public sealed class MergeScreenMediator
{
    public MergeScreen? View { get; private set; }

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public void Register(MergeScreen view)
    {
        View = view;
        Dispatcher.Dispatch(new MergeScreenEvent(MergeScreenEvent.CREATED, view));
    }
}
