/*
 * Reads JSON arrays and maps into whatever collection a field declares. ReadList asks ItemType
 * what the items are, gathers them in a List<T>, and hands that over as it is, as an array, or
 * item by item through Add; a type without items gets the array as constructor arguments. Items
 * and map values go back through TryRead, so collections may nest and a bad item costs only
 * itself.
 */
using System.Collections;
using Newtonsoft.Json.Linq;

namespace Engine.Assets;

/// <summary>Lists and maps. They replace whatever a constructor put into the field.</summary>
internal sealed partial class ConfigReader
{
    private object ReadList(JArray json, Type type)
    {
        if (ItemType(type) is not { } itemType)
        {
            return Construct(json, type);
        }

        var items = ReadItems(json, itemType);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(itemType, items.Count);
            items.CopyTo(array, 0);
            return array;
        }

        if (type.IsAssignableFrom(items.GetType()))
        {
            return items;
        }

        // What a List<T> can't stand in for, such as a HashSet<T>, is filled through its own Add,
        // which ItemType has looked for on every class.
        var collection = Activator.CreateInstance(type)!;
        var add = type.GetMethod("Add", [itemType])!;
        foreach (var item in items)
        {
            add.Invoke(collection, [item]);
        }

        return collection;
    }

    // An item that can't be read was reported; left out, it can't trip anybody.
    private IList ReadItems(JArray json, Type itemType)
    {
        var items = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType))!;
        foreach (var item in json)
        {
            if (TryRead(item, itemType, out var value))
            {
                items.Add(value);
            }
        }

        return items;
    }

    private IDictionary ReadMap(JObject json, Type type, Type keyType, Type valueType)
    {
        var map = (IDictionary)Activator.CreateInstance(
            type.IsInterface ? typeof(Dictionary<,>).MakeGenericType(keyType, valueType) : type)!;
        foreach (var member in json.Properties())
        {
            if (TryRead(member.Value, valueType, out var value))
            {
                // The key is read outside TryRead, so one that can't be read throws and costs the
                // whole map. So does a key that comes twice, such as "1" and "01" where keys are
                // ints.
                map.Add(ReadText(member.Name, keyType), value);
            }
        }

        return map;
    }

    /// <summary>A list for something that is none holds the arguments of a constructor: [x, y] for a vector.</summary>
    private object Construct(JArray json, Type type)
    {
        // The number of values alone chooses the constructor, and the first that matches counts.
        // Spans are passed over, since reflection can't hand them in. The values go through Read,
        // not TryRead: a bad one fails the whole object.
        foreach (var constructor in type.GetConstructors())
        {
            var parameters = constructor.GetParameters();
            if (parameters.Length == json.Count && !parameters.Any(parameter => parameter.ParameterType.IsByRefLike))
            {
                return constructor.Invoke([.. parameters.Zip(json, (parameter, item) => Read(item, parameter.ParameterType))]);
            }
        }

        throw new FormatException($"{type.Name} can't be made from {json.Count} values");
    }

    /// <summary>
    /// A string is an IEnumerable&lt;char&gt; too, but it has no Add and so counts as no list.
    /// </summary>
    private static Type? ItemType(Type type)
    {
        if (type.IsArray)
        {
            return type.GetElementType();
        }

        var item = GenericArguments(type, typeof(IEnumerable<>))?[0];
        return item is not null && (type.IsInterface || type.GetMethod("Add", [item]) is not null) ? item : null;
    }

    private static Type[]? MapTypes(Type type) =>
        GenericArguments(type, typeof(IDictionary<,>)) ?? GenericArguments(type, typeof(IReadOnlyDictionary<,>));

    /// <summary>
    /// GetInterfaces leaves out the type itself, so a field declared as IEnumerable&lt;int&gt; is
    /// recognised only because the type is prepended.
    /// </summary>
    private static Type[]? GenericArguments(Type type, Type generic) =>
        type.GetInterfaces().Prepend(type)
            .FirstOrDefault(candidate => candidate.IsGenericType && candidate.GetGenericTypeDefinition() == generic)?
            .GetGenericArguments();
}
