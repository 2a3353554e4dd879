using Core.JsonCore.Converters;
using Game.Merge.Data;

namespace Game.Core;

/// <summary>What is saved of an expedition.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class CoreRecord(string id) : MergeExpeditionRecord(id);
