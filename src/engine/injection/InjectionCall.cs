using System.Reflection;

namespace Engine.Injection;

/// <summary>One step of filling an object: a property's setter or an injection method.</summary>
internal sealed class InjectionCall(MethodInfo method, params Need[] needs)
{
    private readonly MethodInvoker _invoker = MethodInvoker.Create(method);
    private readonly bool _isSetter = method.IsSpecialName;
    private object?[]? _values = new object?[needs.Length];

    public void Run(Container container, object target, Arguments? arguments)
    {
        // The array is lent to one call at a time; a call for the same class inside this one makes its own.
        var values = _values ?? new object?[needs.Length];
        _values = null;
        for (var i = 0; i < needs.Length; i++)
        {
            if (!container.TryGive(needs[i], arguments, out values[i]) && _isSetter)
            {
                _values = values;
                return;
            }
        }

        _invoker.Invoke(target, values.AsSpan());
        Array.Clear(values);
        _values = values;
    }
}
