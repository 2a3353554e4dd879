/*
 * Keeps nulls out of collections whose declared element type forbids them. IsOne decides from a
 * member's nullable annotations whether it qualifies, and SavedMembers then wraps that member's
 * value provider in an instance of this class. Reads pass straight through, while writes strip the
 * nulls first and then go on to the wrapped provider.
 */
using System.Collections;
using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Core.JsonCore;

/// <summary>Sets a member that is a collection of objects, none of which may be missing.</summary>
internal sealed class FullCollection(IValueProvider member) : IValueProvider
{
    public static bool IsOne(MemberInfo member)
    {
        var context = new NullabilityInfoContext();
        var type = member switch
        {
            FieldInfo field => context.Create(field),
            PropertyInfo property => context.Create(property),
            _ => null,
        };
        // Only the last generic argument counts, which for a dictionary is the value. List<string>
        // passes; List<string?> and List<int> don't.
        return type is { GenericTypeArguments: [.., { Type.IsValueType: false, ReadState: NullabilityState.NotNull }] }
            && type.Type.IsAssignableTo(typeof(IEnumerable));
    }

    public object? GetValue(object target) => member.GetValue(target);

    public void SetValue(object target, object? value)
    {
        switch (value)
        {
            case IDictionary dictionary:
                // The keys are copied to a list first, because the dictionary changes while the
                // loop runs.
                foreach (var key in dictionary.Keys.Cast<object>().Where(key => dictionary[key] is null).ToList())
                {
                    dictionary.Remove(key);
                }

                break;

            case IList { IsFixedSize: false } list:
                while (list.Contains(null))
                {
                    list.Remove(null);
                }

                break;

            // The element type is known only at run time, so Remove is found by reflection.
            case IEnumerable<object?> set when set.Contains(null):
                set.GetType().GetMethod(nameof(ISet<object>.Remove))!.Invoke(set, [null]);
                break;
        }

        member.SetValue(target, value);
    }
}
