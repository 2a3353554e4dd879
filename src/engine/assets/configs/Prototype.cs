namespace Engine.Assets;

/// <summary>
/// Something that a config describes once and that each of its users needs one of their own of, such as a component.
/// </summary>
public sealed class Prototype<T>
    where T : class
{
    private readonly Func<object?> _make;

    internal Prototype(Func<object?> make) => _make = make;

    /// <summary>A new one, with everything that the JSON sets. None when it can't be made, with a line in the log.</summary>
    public T? Make() => (T?)_make();
}
