namespace Game.Location.Actions;

/// <summary>What all runs of actions have in common.</summary>
internal static class ActionRun
{
    /// <summary>Ends the calling run as cancelled if its context or token is at an end.</summary>
    public static void Check([System.Diagnostics.CodeAnalysis.NotNull] Living? context, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        if (!context.IsAlive())
        {
            throw new OperationCanceledException();
        }
    }

    /// <summary>Fires with the token, and with the end of the context.</summary>
    public static CancellationTokenSource Link(Living? context, CancellationToken token)
    {
        Check(context, token);
        return CancellationTokenSource.CreateLinkedTokenSource(token, context.DestroyToken);
    }

    /// <summary>Says for whom an action ran that failed.</summary>
    public static Exception Failure(string what, Living? context, Exception error)
    {
        var name = (context as Component)?.SceneObject.Name ?? (context as SceneObject)?.Name;
        return new InvalidOperationException($"{what} {name} ({context?.GetType()}) {error}");
    }
}
