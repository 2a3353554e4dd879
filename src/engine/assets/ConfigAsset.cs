namespace Engine.Assets;

/// <summary>
/// Data that designers author as JSON. Each is loaded once, so two configs are the same when they are the same object.
/// </summary>
public abstract class ConfigAsset
{
    internal AssetEntry? Entry { get; set; }

    /// <summary>The last part of the address.</summary>
    public string AssetName => Entry?.Name ?? "";

    /// <summary>The GUID by which saved files know the config; empty for one that is written inside another.</summary>
    public string AssetGuid => Entry?.Guid ?? "";

    /// <inheritdoc/>
    public override string ToString() => Entry?.Address ?? GetType().Name;
}
