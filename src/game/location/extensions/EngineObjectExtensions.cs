namespace Game.Location.Extensions;

public static class EngineObjectExtensions
{
    /// <summary>Fires with the end of an object, or of the one that carries a component; for nothing, never.</summary>
    public static CancellationToken GetCancellationTokenOnDestroy(this Living? living) =>
        ((living as Component)?.SceneObject ?? living)?.DestroyToken ?? CancellationToken.None;
}
