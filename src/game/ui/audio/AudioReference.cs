using Core.Common.Components;
using Engine.Assets;
using Newtonsoft.Json;

namespace Core.Audio;

[JsonConverter(typeof(JsonConverterAssetReference<AudioReference, AudioAsset>))]
public sealed class AudioReference(string guid) : AssetReference<AudioAsset>(guid)
{
    /// <summary>Plays nothing, where something else would play a sound of its own.</summary>
    public static AudioReference Silence { get; } = new("");

    /// <summary>For templates, which know a sound by its address. One that is missing plays nothing.</summary>
    public static AudioReference At(string address) => new(AssetStore.Current.Catalogue.Find(address)?.Guid ?? "");
}
