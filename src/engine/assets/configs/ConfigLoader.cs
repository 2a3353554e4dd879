using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine.Assets;

/// <summary>Finds the configs of the content folder and loads them.</summary>
internal sealed class ConfigLoader(AssetCatalogue catalogue, TypeTable types)
{
    private readonly List<ConfigFile> _files = [];
    private readonly Queue<(ConfigAsset Config, JObject Json, string File)> _unfilled = [];
    private bool _filling;

    public ConfigReader Reader => field ??= new ConfigReader(types, catalogue, FillNew);

    /// <summary>Adds what a JSON file holds: a config, a list of them, or data that its user reads by itself.</summary>
    public void AddFile(string path, string key, ContentList list)
    {
        var file = new ConfigFile(path, key + ".json", isWhole: list.KnowsSizeOf(key + ".json"));
        List<ConfigHeader> headers;
        try
        {
            headers = file.ReadHeaders();
        }
        catch (Exception error) when (error is FormatException or JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file.Name} can't be read: {error.Message}");
            if (list.Has(file.Name))
            {
                catalogue.AddLostFile(file.Name);
                catalogue.Add(new AssetEntry(AssetCatalogue.Root + key, null, typeof(TextAsset), _ => throw new FormatException("its file can't be read")));
            }

            return;
        }

        if (!headers.Exists(header => header.Words.ContainsKey("$type")))
        {
            catalogue.Add(new AssetEntry(AssetCatalogue.Root + key, null, typeof(TextAsset), _ => new TextAsset(File.ReadAllText(path), file.Name)));
            return;
        }

        _files.Add(file);
        for (var i = 0; i < headers.Count; i++)
        {
            Add(file, key, headers[i], i);
        }
    }

    /// <summary>Finds the configs that can't be read, which nobody may have needed yet.</summary>
    public void ReadAll()
    {
        foreach (var file in _files)
        {
            try
            {
                Read(file, 0);
            }
            catch (FormatException error)
            {
                Log.Error(error.Message);
            }
        }
    }

    /// <summary>
    /// Sets the fields of the configs that were made since. They are made first and filled later, so that configs may
    /// refer to each other in circles, and in chains of any length.
    /// </summary>
    public void FillNew()
    {
        if (_filling)
        {
            return;
        }

        _filling = true;
        try
        {
            while (_unfilled.TryDequeue(out var next))
            {
                Reader.Fill(next.Config, next.Json, next.File);
            }
        }
        finally
        {
            _filling = false;
        }
    }

    private void Add(ConfigFile file, string key, ConfigHeader header, int index)
    {
        try
        {
            var type = header.Words.TryGetValue("$type", out var kind)
                ? types.Find(kind, typeof(ConfigAsset))
                : throw new FormatException("a config begins with \"$type\"");
            var guid = header.Words.TryGetValue("$guid", out var text) ? Guid.Parse(text).ToString("N") : null;
            var address = AssetCatalogue.Root + key + (header.Words.TryGetValue("$name", out var name) ? "/" + name : "");
            catalogue.Add(new AssetEntry(address, guid, type, entry => Make(entry, file, index)));
        }
        catch (FormatException error)
        {
            Log.Error($"{file.Name}({header.Line}): {error.Message}.");
        }
    }

    private JObject Read(ConfigFile file, int index)
    {
        try
        {
            return file.Read(index);
        }
        catch (Exception error)
        {
            catalogue.AddLostFile(file.Name);
            throw new FormatException($"{file.Name} can't be read: {error.Message}", error);
        }
    }

    private ConfigAsset Make(AssetEntry entry, ConfigFile file, int index)
    {
        var json = Read(file, index);
        var config = (ConfigAsset)Activator.CreateInstance(entry.Type, nonPublic: true)!;
        config.Entry = entry;
        _unfilled.Enqueue((config, json, file.Name));
        return config;
    }
}
