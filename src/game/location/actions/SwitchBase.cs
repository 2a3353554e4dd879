using System.Diagnostics.CodeAnalysis;

namespace Game.Location.Actions;

/// <summary>
/// Leads something from one of its states to another, by the actions with which the old one is left and the new one
/// entered. A newer switch breaks off the one that still runs.
/// </summary>
public abstract class SwitchBase<T> : IAction
    where T : struct, Enum
{
    private CancellationTokenSource? _cancellationTokenSource;
    private T _currentValue;
    private T _targetValue;

    /// <summary>The state; a new one counts once the old one has been left.</summary>
    public T CurrentValue
    {
        get => _currentValue;
        init => _currentValue = value;
    }

    /// <summary>Runs before any state is entered.</summary>
    public IAction? EnterAnyAction { get; init; }

    /// <summary>Runs before any state is left.</summary>
    public IAction? ExitAnyAction { get; init; }

    public IReadOnlyList<Case> Cases { get; init; } = [];

    /// <summary>Whether states without a case are nothing to warn of.</summary>
    public bool SkipInvalidCases { get; init; }

    /// <summary>Whether asking for the present state leaves and enters it again.</summary>
    public bool CanReuseSameCase { get; init; }

    /// <summary>Within another script, it leads to the first state.</summary>
    public Flow Execute(Living? context, CancellationToken token = default) => Execute(context, default(T), token);

    public async Flow Execute(Living? context, T value, CancellationToken token = default)
    {
        _targetValue = value;
        ActionRun.Check(context, token);
        if (IsSame(value))
        {
            return;
        }

        using var run = ActionRun.Link(context, token);
        var end = run.Token;
        var replaced = _cancellationTokenSource;
        _cancellationTokenSource = run;
        CancelAndDispose(ref replaced);
        try
        {
            // Whoever is broken off may have asked for another state already, which is the newer one then.
            end.ThrowIfCancellationRequested();
            await Switch(context, end);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            throw ActionRun.Failure("Operation exception", context, error);
        }
        finally
        {
            if (_cancellationTokenSource == run)
            {
                _cancellationTokenSource = null;
            }
        }
    }

    public bool TryGetCase(T value, [NotNullWhen(true)] out Case? found)
    {
        found = Cases.FirstOrDefault(candidate => EqualityComparer<T>.Default.Equals(candidate.Key, value));
        if (found is null && !SkipInvalidCases)
        {
            Log.Warning($"Invalid case \"{value}\"!");
        }

        return found is not null;
    }

    /// <summary>Breaks off what runs and takes a state without any action.</summary>
    public void Reset(T defaultValue)
    {
        CancelAndDispose(ref _cancellationTokenSource);
        _currentValue = defaultValue;
        _targetValue = defaultValue;
    }

    private bool IsSame(T value) =>
        EqualityComparer<T>.Default.Equals(CurrentValue, value)
        && !CanReuseSameCase
        && !(TryGetCase(value, out var same) && same.CanReuseSameCase);

    private async Flow Switch(Living? context, CancellationToken token)
    {
        await Run(ExitAnyAction);
        await Run(TryGetCase(CurrentValue, out var left) ? left.ExitAction : null);
        _currentValue = _targetValue;
        await Run(EnterAnyAction);
        await Run(TryGetCase(CurrentValue, out var entered) ? entered.EnterAction : null);

        Flow Run(IAction? action) => action?.Execute(context, token) ?? Flow.Completed;
    }

    /// <summary>One state.</summary>
    public sealed class Case
    {
        public T Key { get; init; }

        public IAction? EnterAction { get; init; }

        public IAction? ExitAction { get; init; }

        public bool CanReuseSameCase { get; init; }
    }
}
