using Core.JsonCore.Converters;
using Engine.Assets;
using Game.Requirements;
using Newtonsoft.Json;

namespace Game.Quests;

/// <summary>Asks how far the player has come in a quest of the present location.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public abstract class RequirementQuest : Requirement<bool>, IRequirementMessage
{
    [Needed]
    [JsonProperty("Reference")]
    private readonly QuestReference _reference = new("");

    public QuestReference Reference => _reference;

    public string Message => "ui.quest.locked";
}

/// <summary>Met when the quest has begun, or with false when it hasn't.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementQuestInitiated : RequirementQuest;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementQuestActivated : RequirementQuest;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementQuestConcluded : RequirementQuest;
