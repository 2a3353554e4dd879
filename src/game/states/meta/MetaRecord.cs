using Core.JsonCore.Converters;
using Game.Merge.Data;

namespace Game.Meta;

/// <summary>What is saved of the home.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class MetaRecord(string id) : MergeExpeditionRecord(id);
