/*
 * Points to a quest config by GUID, and passes through JSON with JsonConverterAssetReference.
 */
using Core.Common.Components;
using Newtonsoft.Json;

namespace Game.Quests;

[JsonConverter(typeof(JsonConverterAssetReference<QuestReference, QuestConfig>))]
public sealed class QuestReference(string guid) : AssetReference<QuestConfig>(guid);
