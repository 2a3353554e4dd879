namespace Engine.Injection;

/// <summary>What a caller adds to the container's services for one object; each argument is given out once.</summary>
internal sealed class Arguments(object?[] values)
{
    private readonly bool[] _taken = new bool[values.Length];

    /// <summary>Gives out the first argument that fits the type.</summary>
    public bool TryTake(Type type, out object? value)
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (!_taken[i] && type.IsInstanceOfType(values[i]))
            {
                _taken[i] = true;
                value = values[i];
                return true;
            }
        }

        value = null;
        return false;
    }

    /// <summary>Gives out a null. It has no type, so it is for whoever gets nothing else.</summary>
    public bool TryTakeNull()
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (!_taken[i] && values[i] is null)
            {
                return _taken[i] = true;
            }
        }

        return false;
    }

    public void CheckAllTaken(Type by)
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (!_taken[i] && values[i] is { } value)
            {
                throw new InjectionException($"{by.Name} asks for no {value.GetType().Name}, but was given one.");
            }
        }
    }
}
