using Core.Common.Components;
using Newtonsoft.Json;

namespace Core.Audio;

[JsonConverter(typeof(JsonConverterAssetReference<AudioReference, AudioAsset>))]
public sealed class AudioReference(string guid) : AssetReference<AudioAsset>(guid);
