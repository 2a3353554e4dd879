using Core.Common.Extensions;

namespace Core.UI.StateView;

/// <summary>
/// Gives a piece of a view named states, such as "On" and "Off". Setting one changes the look of everything below that
/// knows it, except what a container further in governs.
/// </summary>
public sealed class StateViewContainer : Component, IStateViewControl
{
    private string? _state = "";

    /// <summary>The names that there are, for those who offer or draw them.</summary>
    public IReadOnlyList<string> States { get; set; } = [];

    /// <summary>Whether it picks a state by itself each time it is switched on.</summary>
    public bool Randomize { get; set; }

    /// <summary>Setting the same state again shows it again. Until the first one is set, all looks as it was built.</summary>
    public string? State
    {
        get => _state;
        set
        {
            _state = value;
            foreach (var view in Views)
            {
                if (view.IsAlive())
                {
                    view.Invalidate(value);
                }
            }
        }
    }

    private List<StateView> Views => field ??= FindViews();

    protected override void OnEnable()
    {
        if (Randomize)
        {
            State = States.Random();
        }
    }

    private List<StateView> FindViews()
    {
        var views = new List<StateView>();
        SceneObject.GetAllInChildren(views, includeInactive: true);
        views.RemoveAll(view => view.SceneObject.GetInParents<StateViewContainer>() != this);
        return views;
    }
}
