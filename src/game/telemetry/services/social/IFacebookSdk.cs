namespace Core.Facebook;

/// <summary>
/// What the game needs of the program that talks to the social service. Whoever has one for a platform binds it. It may
/// answer on any thread.
/// </summary>
public interface IFacebookSdk
{
    bool IsInitialized { get; }

    /// <summary>Begins.</summary>
    /// <param name="onDone">Called when <see cref="IsInitialized"/> has its final value.</param>
    /// <param name="onVisibility">Told false when the SDK's own screens cover the game, and true when they are gone.</param>
    void Initialize(Action onDone, Action<bool> onVisibility);

    /// <summary>Reports that the player has opened the game.</summary>
    void ActivateApp();
}
