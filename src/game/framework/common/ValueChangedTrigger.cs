namespace Core.Common;

/// <summary>Remembers a value and tells when it changes.</summary>
public sealed class ValueChangedTrigger<T>
{
    private T? _value;

    public bool Changed(T? value)
    {
        if (EqualityComparer<T>.Default.Equals(_value, value))
        {
            return false;
        }

        _value = value;
        return true;
    }
}
