using Engine.Assets;

namespace Core.Common.Addressable;

/// <summary>A config that can stand wherever a reference to it is expected.</summary>
public abstract class AddressableConfigAsset<TReference> : ConfigAsset
    where TReference : AssetReference
{
    private TReference? _reference;

    public TReference Reference => _reference ??= (TReference)Activator.CreateInstance(typeof(TReference), AssetGuid)!;

    public static implicit operator TReference(AddressableConfigAsset<TReference> asset) => asset.Reference;
}
