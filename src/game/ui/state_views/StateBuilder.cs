using Engine.Ui;

namespace Core.UI.StateView;

/// <summary>
/// States for the templates of views. What an element looks like in a state is said with the same words as what it looks
/// like at all: <c>icon.When("On", i => i.Tint(gold)).Otherwise(i => i.Tint(grey))</c>.
/// </summary>
public static class StateBuilder
{
    /// <summary>Gives the element, with all in it, these states.</summary>
    public static Ui States(this Ui element, params string[] states)
    {
        element.Element.GetOrAdd<StateViewContainer>().States = states;
        return element;
    }

    /// <summary>Looks like this in one state.</summary>
    public static Ui When(this Ui element, string state, Action<Ui> look) => element.When([state], look);

    /// <summary>Looks like this in several states.</summary>
    public static Ui When(this Ui element, string[] states, Action<Ui> look)
    {
        element.Element.GetOrAdd<StateView>().Add(states, look);
        return element;
    }

    /// <summary>Looks like this in all other states.</summary>
    public static Ui Otherwise(this Ui element, Action<Ui> look)
    {
        element.Element.GetOrAdd<StateView>().Default = look;
        return element;
    }

    /// <summary>Is there in these states only.</summary>
    public static Ui ShownIn(this Ui element, params string[] states) => element
        .When(states, static shown => shown.Element.SetActive(true))
        .Otherwise(static hidden => hidden.Element.SetActive(false));
}
