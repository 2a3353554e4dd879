namespace Game.Location.Actions;

/// <summary>Something of which all is seen that actions change. Those that name no target find theirs here.</summary>
public interface IActionTarget
{
    /// <summary>The part of it that is a <typeparamref name="T"/>; none if it has none, or if no single part stands for the whole.</summary>
    T? Find<T>()
        where T : class;
}
