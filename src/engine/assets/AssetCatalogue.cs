namespace Engine.Assets;

/// <summary>Every asset there is, found by address or GUID. Nothing outside the catalogue can be loaded.</summary>
public sealed class AssetCatalogue
{
    /// <summary>What every address begins with. Whoever writes an address may leave it out.</summary>
    public const string Root = "Assets/GameAssets/";

    private readonly Dictionary<string, AssetEntry> _byAddress = [];
    private readonly Dictionary<string, AssetEntry> _byGuid = [];
    private readonly Dictionary<Type, string> _folders = [];
    private readonly List<string> _lostFiles = [];

    /// <summary>All assets.</summary>
    public IReadOnlyCollection<AssetEntry> Entries => _byAddress.Values;

    /// <summary>
    /// The files that came with the program and are missing or can't be read. What these hold is lost; what others lack,
    /// this version of the game doesn't have.
    /// </summary>
    public IReadOnlyCollection<string> LostFiles => _lostFiles;

    /// <summary>
    /// The asset with this address or GUID. Of an address, the common beginning may be left out, and for a class that
    /// has a folder of its own, such as pictures, that folder too.
    /// </summary>
    public AssetEntry? Find(string key, Type? wanted = null)
    {
        if (_byAddress.TryGetValue(key, out var entry)
            || _byGuid.TryGetValue(key, out entry)
            || _byAddress.TryGetValue(Root + key, out entry))
        {
            return entry;
        }

        return wanted is not null && _folders.TryGetValue(wanted, out var folder)
            ? _byAddress.GetValueOrDefault($"{Root}{folder}/{key}")
            : null;
    }

    internal void Add(AssetEntry entry)
    {
        if (_byAddress.TryGetValue(entry.Address, out var same) || _byGuid.TryGetValue(entry.Guid, out same))
        {
            Log.Error($"{entry} has the address or the GUID of {same}.");
            return;
        }

        _byAddress.Add(entry.Address, entry);
        _byGuid.Add(entry.Guid, entry);
    }

    internal void Remove(string address)
    {
        if (_byAddress.Remove(address, out var entry))
        {
            _byGuid.Remove(entry.Guid);
        }
    }

    internal void AddLostFile(string file)
    {
        if (!_lostFiles.Contains(file))
        {
            _lostFiles.Add(file);
        }
    }

    internal void AddFolder(Type type, string folder) => _folders[type] = folder;

    internal bool IsAssetClass(Type type) =>
        _folders.ContainsKey(type) || type == typeof(TextAsset) || typeof(ConfigAsset).IsAssignableFrom(type);
}
