using System.Diagnostics.CodeAnalysis;

namespace Game.Location.Actions;

/// <summary>What all runs of actions have in common.</summary>
internal static class ActionRun
{
    /// <summary>Ends the calling run as cancelled if its context or token is at an end.</summary>
    public static void Check([NotNull] Living? context, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        if (!context.IsAlive())
        {
            throw new OperationCanceledException();
        }
    }

    /// <summary>Fires with the token, and with the end of the context.</summary>
    public static CancellationTokenSource Link([NotNull] Living? context, CancellationToken token)
    {
        Check(context, token);
        return CancellationTokenSource.CreateLinkedTokenSource(token, context.DestroyToken);
    }

    /// <summary>What an action works on that names nothing: what is seen of the thing of the map for which it runs.</summary>
    public static IReadOnlyList<T> FindTargets<T>(Living context)
        where T : class => ObjectOf(context)?.Get<IActionTarget>()?.Find<T>() ?? [];

    public static SceneObject? ObjectOf(Living? context) => (context as Component)?.SceneObject ?? context as SceneObject;

    /// <summary>Says for whom an action ran that failed.</summary>
    public static Exception Failure(string what, Living? context, Exception error) =>
        new InvalidOperationException($"{what} {ObjectOf(context)?.Name} ({context?.GetType()}) {error}");
}
