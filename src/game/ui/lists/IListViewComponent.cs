namespace Core.UI.Components;

/// <summary>An element of a <see cref="ListView"/>. It is used again, for other models, when the list changes.</summary>
public interface IListViewComponent
{
    /// <summary>The address of the template that it was made from.</summary>
    string AssetKey { get; set; }

    object? Model { get; set; }

    /// <summary>Fills the element from its model.</summary>
    Flow Initialize();
}

/// <summary>An element that shows models of one class.</summary>
public abstract class ListViewComponent<T> : Component, IListViewComponent
{
    public string AssetKey { get; set; } = "";

    public T Model { get; set; } = default!;

    object? IListViewComponent.Model
    {
        get => Model;
        set => Model = (T)value!;
    }

    public abstract Flow Initialize();
}
