using System.Security.Cryptography;
using System.Text;
using Engine.Scenes;

namespace Engine.Assets;

/// <summary>What the catalogue knows about one asset without loading it.</summary>
public sealed class AssetEntry
{
    private readonly Func<AssetEntry, object?> _read;
    private readonly WeakReference<object?> _lastSeen = new(null);
    private object? _asset;

    internal AssetEntry(string address, string? guid, Type type, Func<AssetEntry, object?> read)
    {
        Address = address;
        Guid = guid ?? DeriveGuid(address);
        Type = type;
        _read = read;
    }

    /// <summary>Where the asset lies, such as "Assets/GameAssets/Items/Coin".</summary>
    public string Address { get; }

    /// <summary>32 digits that saved files know the asset by; they follow from the address unless the file gives others.</summary>
    public string Guid { get; }

    /// <summary>The last part of the address.</summary>
    public string Name => Address[(Address.LastIndexOf('/') + 1)..];

    /// <summary>The class of the asset.</summary>
    public Type Type { get; }

    /// <summary>The asset, if it is loaded or somebody still holds it.</summary>
    internal object? Loaded
    {
        get
        {
            if (_asset is null && _lastSeen.TryGetTarget(out var held))
            {
                _asset = held;
            }

            return _asset;
        }
    }

    /// <inheritdoc/>
    public override string ToString() => Address;

    /// <summary>Whether the asset can stand where this class is asked for; a template can stand for what it builds.</summary>
    internal bool Fits(Type wanted) =>
        wanted.IsAssignableFrom(Type)
        || (typeof(ITemplate).IsAssignableFrom(Type)
            && (wanted == typeof(SceneObject) || typeof(Component).IsAssignableFrom(wanted)));

    /// <summary>The asset, read when nobody has it yet: whoever asks gets the same object. None when it can't be read.</summary>
    internal object? Load()
    {
        if (Loaded is null)
        {
            try
            {
                _asset = _read(this);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"{Address} can't be loaded: {error.Message}");
            }
        }

        return _asset;
    }

    /// <summary>Leaves the asset to its users; without any it goes.</summary>
    internal void LetGo()
    {
        if (_asset is not null)
        {
            _lastSeen.SetTarget(_asset);
            _asset = null;
        }
    }

    private static string DeriveGuid(string address) =>
        new Guid(SHA256.HashData(Encoding.UTF8.GetBytes(address)).AsSpan(0, 16)).ToString("N");
}
