using Engine.Assets;
using Game.Requirements;

namespace Game.Quests;

/// <summary>A quest of a location, and what must hold before it begins.</summary>
public sealed class QuestSettings
{
    [Needed]
    private readonly QuestReference _reference;
    private readonly List<IRequirement> _requirements = [];

    public QuestSettings()
        : this(new QuestReference(""))
    {
    }

    public QuestSettings(QuestReference reference) => _reference = reference;

    public QuestReference Reference => _reference;

    public IReadOnlyList<IRequirement> Requirements => _requirements;
}

/// <summary>The quests of a location, for tools that change them.</summary>
public interface IQuestsDatabase
{
    string Name { get; }

    IReadOnlyList<QuestSettings> Quests { get; }

    void AddQuest(QuestSettings quest);

    void RemoveQuest(QuestSettings quest);
}

/// <summary>The quests of the location that the player is in.</summary>
public interface IQuestProvider
{
    /// <summary>How far the player has come in each.</summary>
    QuestProfile Profile { get; }

    /// <summary>None while there is no location.</summary>
    IReadOnlyList<QuestSettings>? Quests { get; }
}
