namespace Core.Admin.Cheat;

/// <summary>
/// One entry of the developer menu. It knows nothing of how the menu draws it: <see cref="Widget"/> names the kind,
/// and the callbacks tell the menu to draw it again.
/// </summary>
public abstract partial class CheatItem(string widget)
{
    private string _title = "";

    public string Widget { get; } = widget;

    public Action? OnTitleChange { get; set; }

    public string Title
    {
        get => _title;
        set => Change(ref _title, value, OnTitleChange);
    }

    /// <summary>Runs the entry with what the menu passes in: a new value, an index, a text or nothing.</summary>
    public virtual CheatAction Execute(object? data) => CheatAction.None;

    private protected static void Change<T>(ref T field, T value, Action? changed)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
        {
            return;
        }

        field = value;
        changed?.Invoke();
    }
}
