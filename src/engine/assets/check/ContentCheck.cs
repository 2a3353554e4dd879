using System.Reflection;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Assets;

/// <summary>
/// Loads all content there is and finds what is wrong with it: broken references, unknown classes, templates that can't
/// be built, and whatever the <see cref="IContentRule"/>s know.
/// </summary>
public sealed partial class ContentCheck
{
    private readonly List<string> _faults = [];
    private readonly List<(object Value, string Place)> _found = [];

    private ContentCheck()
    {
    }

    /// <summary>Checks the assets of a store that the function opens, and returns one line a fault.</summary>
    public static IReadOnlyList<string> Run(Func<AssetStore> open)
    {
        var check = new ContentCheck();
        Log.Written += check.Hear;
        try
        {
            check.CheckAll(AssetStore.Current = open());
        }
        finally
        {
            Log.Written -= check.Hear;
            AssetStore.Current = null;
        }

        return check._faults;
    }

    /// <summary>
    /// Checks the program's own content with the classes and templates of these assemblies, prints the faults and
    /// returns the program's exit code.
    /// </summary>
    public static int Report(TextWriter output, params IEnumerable<Assembly> assemblies)
    {
        var faults = Run(() => AssetStore.OfProgram(assemblies));
        foreach (var fault in faults)
        {
            output.WriteLine(fault);
        }

        output.WriteLine(faults.Count == 1 ? "1 fault in the content" : $"{faults.Count} faults in the content");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// Every <typeparamref name="T"/> that content holds, with its place: configs, values written in them, scenes, and
    /// components of templates and scenes.
    /// </summary>
    public IEnumerable<(T Value, string Place)> Find<T>()
    {
        foreach (var (value, place) in _found)
        {
            if (value is T match)
            {
                yield return (match, place);
            }
        }
    }

    /// <summary>Every field that carries an attribute, in all that content holds, with its value and place.</summary>
    public IEnumerable<(TMark Mark, string Field, object? Value, string Place)> FindMarked<TMark>()
        where TMark : Attribute => FindMarked<TMark>(_found);

    /// <summary>Reports each <typeparamref name="T"/> whose id another one has, too.</summary>
    public void TellApart<T>(string kind, Func<T, string> idOf)
    {
        foreach (var same in Find<T>().GroupBy(found => idOf(found.Value)).Where(same => same.Count() > 1))
        {
            Fail(same.Last().Place, $"another {kind} has the id '{same.Key}', too");
        }
    }

    /// <summary>Reports a fault.</summary>
    public void Fail(string place, string fault) => _faults.Add($"{place}: {fault}");

    private static IEnumerable<(TMark Mark, string Field, object? Value, string Place)> FindMarked<TMark>(IEnumerable<(object Value, string Place)> owners)
        where TMark : Attribute
    {
        foreach (var (owner, place) in owners)
        {
            foreach (var field in ConfigFields.Of(owner.GetType()).Values)
            {
                if (field.GetCustomAttribute<TMark>() is { } mark)
                {
                    // The compiler calls the field behind a property "<Name>k__BackingField".
                    yield return (mark, field.Name.TrimStart('<').Split('>')[0], field.GetValue(owner), place);
                }
            }
        }
    }

    private void Hear(LogLine line)
    {
        if (line.Level >= LogLevel.Error)
        {
            _faults.Add(line.Text);
        }
    }

    private void CheckAll(AssetStore assets)
    {
        assets.ReadConfigs();
        if (assets.Catalogue.LostFiles.Count > 0)
        {
            // Whatever refers to them is wrong, too, and would hide them.
            return;
        }

        assets.ValueRead = (value, place) => _found.Add((value, place));

        // Whatever is made with a drawing that breaks off is wrong, too, and would hide it.
        var entries = assets.Catalogue.Entries.ToLookup(entry => entry.Type == typeof(Picture));
        var rules = assets.MakeAll<IContentRule>().ToLookup(rule => rule is PicturesCanBeDrawn);
        CheckAll(assets, entries[true], rules[true]);
        CheckAll(assets, entries[false], rules[false]);
    }

    private void CheckAll(AssetStore assets, IEnumerable<AssetEntry> entries, IEnumerable<IContentRule> rules)
    {
        foreach (var entry in entries)
        {
            Try(entry.Address, () => Visit(entry, assets.LoadNow<object>(entry.Address)));
        }

        foreach (var rule in rules)
        {
            Try(rule.GetType().Name, () => rule.Check(this));
        }
    }

    private void Visit(AssetEntry entry, object? asset)
    {
        if (asset is ConfigAsset or SceneTemplate or Picture)
        {
            _found.Add((asset, entry.Address));
        }

        var scene = new Scene(entry.Address, isAsleep: true);
        switch (asset)
        {
            case ITemplate template:
                scene.Add(template.Build());
                break;
            case SceneTemplate template:
                template.Build(scene);
                break;
        }

        var components = new List<Component>();
        foreach (var root in scene.Roots)
        {
            root.SceneObject.GetAllInChildren(components, includeInactive: true);
        }

        _found.AddRange(components.Select(component => ((object)component, $"{entry} {component.SceneObject}")));
    }

    private void Try(string place, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Fail(place, error.Message);
        }
    }
}
