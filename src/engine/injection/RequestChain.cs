namespace Engine.Injection;

/// <summary>Who needs whom at this moment, from the first request to the innermost one.</summary>
internal sealed class RequestChain
{
    private const int Endless = 500;

    private readonly List<(Type Type, Binding? Binding)> _steps = [];

    /// <summary>The class for which something is being looked up; none for a request from outside.</summary>
    public Type? Consumer => _steps.Count == 0 ? null : _steps[^1].Type;

    /// <summary>The binding whose service is being made in the innermost step.</summary>
    public Binding? Binding => _steps.Count == 0 ? null : _steps[^1].Binding;

    public bool IsMaking(Binding binding) =>
        !binding.IsPerRequest && _steps.Exists(step => step.Binding == binding);

    public void Enter(Type type, Binding? binding = null)
    {
        if (_steps.Count == Endless)
        {
            throw new InjectionException($"Making {type.Name} never ends: {Describe(type)}.");
        }

        _steps.Add((type, binding));
    }

    public void Leave() => _steps.RemoveAt(_steps.Count - 1);

    /// <summary>The chain as text, such as "Shop needs Wallet needs IClock".</summary>
    public string Describe(Type wanted)
    {
        var names = _steps.Select(step => step.Type.Name).Append(wanted.Name).TakeLast(12).ToList();
        for (var i = names.Count - 2; i > 0; i--)
        {
            if (names[i] == names[i - 1])
            {
                names.RemoveAt(i);
            }
        }

        return string.Join(" needs ", names);
    }
}
