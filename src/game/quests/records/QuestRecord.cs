using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Quests;

/// <summary>The last part of a quest's life that is over.</summary>
public enum QuestStatus
{
    Undefined = 0,
    Initiated = 1,
    Activated = 2,
    Completed = 3,
    Concluded = 4,
}

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class QuestRecord(QuestReference reference) : ProfileRecord
{
    [JsonProperty("Reference")]
    private readonly QuestReference _reference = reference;

    [JsonProperty("Task")]
    private QuestTaskRecord? _task;

    [JsonProperty("Step")]
    private QuestStepRecord? _step;

    [JsonProperty("Status"), JsonConverter(typeof(JsonConverterStringEnum))]
    private QuestStatus _status;

    [JsonConstructor]
    private QuestRecord()
        : this(new QuestReference(""))
    {
    }

    public QuestReference Reference => _reference;

    /// <summary>There from the quest's beginning to its conclusion.</summary>
    public QuestTaskRecord? Task
    {
        get => _task;
        set => Set(ref _task, value);
    }

    /// <summary>The step that is running, or was when the game ended.</summary>
    public QuestStepRecord? Step
    {
        get => _step;
        set => Set(ref _step, value);
    }

    public QuestStatus Status
    {
        get => _status;
        set => Set(ref _status, value);
    }

    public bool IsInitiated => _status >= QuestStatus.Initiated;

    public bool IsActivated => _status >= QuestStatus.Activated;

    public bool IsCompleted => _status >= QuestStatus.Completed;

    public bool IsConcluded => _status >= QuestStatus.Concluded;
}

public class QuestTaskRecord : ProfileRecord
{
    [JsonProperty("Progress")]
    private int _progress;

    [JsonProperty("Complete")]
    private bool _complete;

    /// <summary>How often it was done, for tasks that count.</summary>
    public int Progress
    {
        get => _progress;
        set => Set(ref _progress, value);
    }

    public bool Complete
    {
        get => _complete;
        set => Set(ref _complete, value);
    }
}

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public class QuestStepRecord(int index) : ProfileRecord
{
    [JsonProperty("Index")]
    private readonly int _index = index;

    [JsonConstructor]
    private QuestStepRecord()
        : this(0)
    {
    }

    /// <summary>The place among the steps of the part of the quest's life that comes after its status.</summary>
    public int Index => _index;
}
