using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Engine.Audio;
using Engine.Drawing;
using Engine.Flows;
using Engine.Text;

namespace Engine.Assets;

/// <summary>
/// Loads what lies in the content folder, and the templates written in code. A key is an address, a GUID or an
/// <see cref="AssetReference"/>. What is not there is none, with a line in the log.
/// </summary>
public sealed partial class AssetStore
{
    private readonly TypeTable _types;
    private readonly ConfigLoader _configs;

    /// <summary>Lists everything below a folder, and the templates of these assemblies.</summary>
    public AssetStore(string folder, params IEnumerable<Assembly> assemblies)
    {
        _types = new TypeTable(assemblies);
        _configs = new ConfigLoader(Catalogue, _types);
        foreach (var type in _types.Templates)
        {
            var address = type.GetCustomAttribute<TemplateAttribute>()!.Address;
            if (type.IsSubclassOf(typeof(SceneTemplate)))
            {
                Add(address, type, () => Activator.CreateInstance(type));
            }
            else
            {
                Add(address, typeof(ITemplate), () => CodeTemplate.Of(type));
            }
        }

        AddFolder(folder);
    }

    /// <summary>The assets of the running game. Set to null, it opens the program's own content again.</summary>
    [AllowNull]
    public static AssetStore Current
    {
        get => field ??= OfProgram();
        set;
    }

    /// <summary>Told every value that is read from a config, and its place.</summary>
    internal Action<object, string>? ValueRead
    {
        set => _configs.Reader.ValueRead = value;
    }

    /// <summary>All assets there are.</summary>
    public AssetCatalogue Catalogue { get; } = new();

    /// <summary>May put another address in the place of each that is asked for.</summary>
    public Func<string, string>? AddressTransform { get; set; }

    /// <summary>Opens the content that came with the program, and the templates of these or all loaded assemblies.</summary>
    public static AssetStore OfProgram(params IEnumerable<Assembly> assemblies)
    {
        var store = new AssetStore(ContentFolder.Path, assemblies.Any() ? assemblies : TypeTable.UsersOfTheEngine());
        store.AddKind("pictures", PictureStore.Names, PictureStore.Find);
        store.AddKind("models", ModelStore.Names, ModelStore.Find);
        store.AddKind("fonts", FontStore.Names, FontStore.Find);
        store.AddKind("sounds", SoundStore.Names, SoundStore.Find);
        return store;
    }

    /// <summary>Lists everything below a further folder too. Its files take the place of those with the same addresses.</summary>
    public void AddFolder(string folder)
    {
        // Another processor can look for what is lost meanwhile.
        var list = new ContentList(folder);
        var lost = Task.Run(() => list.FindLost().ToList());
        AddFiles(folder, ".json", (path, key) => _configs.AddFile(path, key, list));
        AddFiles(folder, ".txt", (path, key) => Add(AssetCatalogue.Root + key, typeof(TextAsset), () => ReadText(path, key + ".txt")));
        foreach (var file in lost.GetAwaiter().GetResult())
        {
            Log.Error($"{file} is missing, or a part of it.");
            Catalogue.AddLostFile(file);
        }
    }

    /// <summary>
    /// Makes assets loadable that another store keeps: their names become addresses below a folder, which keys for this
    /// class may leave out.
    /// </summary>
    public void AddKind<T>(string folder, IEnumerable<string> names, Func<string, T?> load)
        where T : class
    {
        Catalogue.AddFolder(typeof(T), folder);
        foreach (var name in names)
        {
            // Its file may have been listed as a text.
            var address = $"{AssetCatalogue.Root}{folder}/{name}";
            Catalogue.Remove(address);
            Add(address, typeof(T), () => load(name));
        }
    }

    /// <summary>Loads an asset. Everything is local, so the flow has ended when the call returns.</summary>
    public Flow<T?> Load<T>(object key, CancellationToken token = default)
        where T : class =>
        token.IsCancellationRequested ? Flow.FromCanceled<T?>(token) : Flow.FromResult(LoadNow<T>(key));

    /// <summary>Loads an asset within the call.</summary>
    public T? LoadNow<T>(object key)
        where T : class
    {
        if (Find(key, typeof(T)) is not { } entry)
        {
            Log.Error($"There is no asset '{key}'.");
            return null;
        }

        var asset = entry.Load();
        _configs.FillNew();
        if (asset is not null and not T)
        {
            Log.Error($"{entry} is a {asset.GetType().Name}, not a {typeof(T).Name}.");
        }

        return asset as T;
    }

    /// <summary>Loads an asset and holds it until the handle is released.</summary>
    public AssetHandle Hold<T>(object key)
        where T : class => new(LoadNow<T>(key));

    /// <summary>Loads a config of the folder "Resources" by its plain name.</summary>
    public T? LoadResource<T>(string name)
        where T : class => LoadNow<T>("Resources/" + name);

    /// <summary>Forgets every asset that nobody holds any more.</summary>
    public void UnloadUnused()
    {
        foreach (var entry in Catalogue.Entries)
        {
            entry.LetGo();
        }
    }

    /// <summary>Reads all configs to their end, which the game only does with those that somebody needs.</summary>
    internal void ReadConfigs() => _configs.ReadAll();

    internal IEnumerable<T> MakeAll<T>() => _types.All<T>().Select(type => (T)Activator.CreateInstance(type)!);

    private AssetEntry? Find(object key, Type wanted)
    {
        var text = key is AssetReference reference ? reference.Guid : key as string ?? "";
        return Catalogue.Find(AddressTransform?.Invoke(text) ?? text, wanted);
    }

    private void Add(string address, Type type, Func<object?> load) =>
        Catalogue.Add(new AssetEntry(address, null, type, _ => load()));

    private TextAsset ReadText(string path, string file)
    {
        try
        {
            // A disk leaves zeros where it has lost something.
            var text = File.ReadAllText(path);
            return text.Contains('\0') ? throw new FormatException("a part of it is lost") : new TextAsset(text, file);
        }
        catch
        {
            Catalogue.AddLostFile(file);
            throw;
        }
    }

    private void AddFiles(string folder, string ending, Action<string, string> add)
    {
        foreach (var path in ContentFolder.Enumerate(folder, ending))
        {
            var key = ContentFolder.KeyOf(path, folder);
            Catalogue.Remove(AssetCatalogue.Root + key);
            add(path, key);
        }
    }
}
