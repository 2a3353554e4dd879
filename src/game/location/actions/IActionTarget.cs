namespace Game.Location.Actions;

/// <summary>Something of which all is seen that actions change. Those that name no target find theirs here.</summary>
public interface IActionTarget
{
    /// <summary>The one <typeparamref name="T"/> that stands for the whole, or else every part that is one.</summary>
    IReadOnlyList<T> Find<T>()
        where T : class;
}
