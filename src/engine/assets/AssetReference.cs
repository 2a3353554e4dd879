namespace Engine.Assets;

/// <summary>
/// Names an asset without loading it. Configs write the asset's address, saved files its GUID. A class derived from
/// this one needs a constructor that takes the GUID.
/// </summary>
public class AssetReference(string guid)
{
    /// <summary>The asset's GUID; empty when the reference names none.</summary>
    public string Guid { get; internal set; } = guid;

    /// <summary>The asset's readable name; empty when there is no such asset.</summary>
    public string AssetName => field ??= AssetStore.Current.Catalogue.Find(Guid)?.Name ?? "";

    /// <summary>Whether the reference names anything at all.</summary>
    public bool IsKeyValid => System.Guid.TryParse(Guid, out _);

    /// <summary>The class of the assets that it may name.</summary>
    public virtual Type AssetType => typeof(object);
}
