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

/// <summary>Met as soon as the quest's card is there, though it may still be to be told; with false until then.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementQuestInitiated : RequirementQuest;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementQuestActivated : RequirementQuest;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementQuestConcluded : RequirementQuest;
