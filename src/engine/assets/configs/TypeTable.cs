using System.Reflection;

namespace Engine.Assets;

/// <summary>
/// The classes that content may name. Built once from the assemblies that use the engine, and the engine's own configs and rules;
/// nothing else can be made.
/// </summary>
internal sealed class TypeTable
{
    private readonly Dictionary<string, List<Type>> _byName = [];

    public TypeTable(IEnumerable<Assembly> assemblies)
    {
        var own = typeof(TypeTable).Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(ConfigAsset)) || type.IsAssignableTo(typeof(IContentRule)));
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()).Union(own))
        {
            if (type.IsDefined(typeof(TemplateAttribute), inherit: false))
            {
                Templates.Add(type);
            }

            if (type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.Name[0] != '<')
            {
                Add(type.Name, type);
                Add(type.FullName!, type);
            }
        }
    }

    /// <summary>The classes that carry a <see cref="TemplateAttribute"/>.</summary>
    public List<Type> Templates { get; } = [];

    /// <summary>The loaded assemblies that use the engine.</summary>
    public static IEnumerable<Assembly> UsersOfTheEngine()
    {
        var engine = typeof(TypeTable).Assembly.GetName().Name;
        return AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly.GetReferencedAssemblies().Any(used => used.Name == engine));
    }

    /// <summary>Every class that is a <typeparamref name="T"/>.</summary>
    public IEnumerable<Type> All<T>() => _byName.Values.SelectMany(types => types).Distinct().Where(typeof(T).IsAssignableFrom);

    /// <summary>The one class with this name, short or full, that can stand where <paramref name="wanted"/> is asked for.</summary>
    public Type Find(string name, Type wanted)
    {
        var fitting = _byName.GetValueOrDefault(name, []).FindAll(wanted.IsAssignableFrom);
        return fitting switch
        {
            [var only] => only,
            [] => throw new FormatException($"there is no {wanted.Name} called '{name}'{Suggest(wanted, name)}"),
            _ => throw new FormatException($"'{name}' may be {string.Join(" or ", fitting)}: write the full name"),
        };
    }

    /// <summary>Names that could stand for this class, for messages. If something else was written, those that are most like it.</summary>
    public string Suggest(Type wanted, string? written = null)
    {
        var names = _byName.Where(pair => !pair.Key.Contains('.') && pair.Value.Exists(wanted.IsAssignableFrom))
            .Select(pair => pair.Key).Order();
        string[] chosen = written is null ? [.. names.Take(20)] : [.. names.OrderBy(name => CountChanges(written, name)).Take(5)];
        return chosen is [] ? "" : $"; there are {string.Join(", ", chosen)}";
    }

    // How many letters have to be added, taken away or exchanged to make one word of the other.
    private static int CountChanges(string from, string to)
    {
        var row = Enumerable.Range(0, to.Length + 1).ToArray();
        foreach (var letter in from)
        {
            var diagonal = row[0]++;
            for (var i = 0; i < to.Length; i++)
            {
                var exchanged = diagonal + (char.ToLowerInvariant(letter) == char.ToLowerInvariant(to[i]) ? 0 : 1);
                diagonal = row[i + 1];
                row[i + 1] = Math.Min(exchanged, Math.Min(diagonal, row[i]) + 1);
            }
        }

        return row[^1];
    }

    private void Add(string name, Type type)
    {
        if (!_byName.TryGetValue(name, out var types))
        {
            _byName[name] = types = [];
        }

        if (!types.Contains(type))
        {
            types.Add(type);
        }
    }
}
