using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Builds canvas elements, one after the other, each line saying what one sees. Nothing built runs before it is given
/// to a scene. A game adds its own styles as extension methods.
/// </summary>
public readonly partial struct Ui(SceneObject element)
{
    /// <summary>The element itself.</summary>
    public SceneObject Element { get; } = element;

    /// <summary>Begins a new tree with one element.</summary>
    public static Ui New(string name) => new(SceneObject.ForCanvas(name));

    /// <summary>The element itself.</summary>
    public static implicit operator SceneObject(Ui ui) => ui.Element;

    /// <summary>The element's rectangle.</summary>
    public static implicit operator RectTransform(Ui ui) => ui.Element.Rect;

    /// <summary>Adds a child, in front of those before it, and goes on with it.</summary>
    public Ui Child(string name)
    {
        var child = SceneObject.ForCanvas(name);
        child.Transform.SetParent(Element.Transform, keepWorldPlace: false);
        return new Ui(child);
    }

    /// <summary>Adds a component and gives it back.</summary>
    public T Add<T>()
        where T : Component, new() => Element.Add<T>();

    /// <summary>A component that the element has, for a field that needs it later.</summary>
    public T Get<T>()
        where T : class =>
        Element.Get<T>() ?? throw new InvalidOperationException($"{Element.Name} has no {typeof(T).Name}.");

    /// <summary>Switches the element off until somebody activates it.</summary>
    public Ui Hidden()
    {
        Element.SetActive(false);
        return this;
    }
}
