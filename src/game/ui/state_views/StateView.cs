using Engine.Ui;

namespace Core.UI.StateView;

/// <summary>Says how an element looks in each state of the <see cref="StateViewContainer"/> around it.</summary>
public sealed class StateView : Component
{
    private readonly List<(string[] States, Action<Ui> Look)> _looks = [];

    /// <summary>The look in all states that have none of their own.</summary>
    public Action<Ui>? Default { get; set; }

    /// <summary>Adds a look for some states. Of several for one state, the first counts.</summary>
    public void Add(string[] states, Action<Ui> look) => _looks.Add((states, look));

    public void Invalidate(string? state)
    {
        var look = _looks.Find(look => look.States.Contains(state)).Look ?? Default;
        look?.Invoke(new Ui(SceneObject));
    }
}
