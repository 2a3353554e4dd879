using Core.Items;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.DailyTasks.Records;

/// <summary>A task of the present list.</summary>
public sealed class DailyTaskRecord : ProfileRecord
{
    [JsonProperty("DailyTaskType")]
    private readonly string _dailyTaskType = "";

    [JsonProperty("Reward")]
    private readonly ConsumablePack _reward = null!;

    [JsonProperty("Current")]
    private int _current;

    [JsonProperty("Total")]
    private int _total;

    [JsonProperty("IsClosed")]
    private bool _isClosed;

    [JsonProperty("IsExpeditionTask")]
    private readonly bool _isExpeditionTask;

    public DailyTaskRecord(DailyTaskType type, ConsumablePack reward, int total, int current = 0, bool isExpeditionTask = false)
    {
        _dailyTaskType = type.ToString();
        _reward = reward;
        _total = total;
        _current = current;
        _isExpeditionTask = isExpeditionTask;
    }

    [JsonConstructor]
    private DailyTaskRecord()
    {
    }

    public DailyTaskType DailyTaskType => Enum.Parse<DailyTaskType>(_dailyTaskType);

    /// <summary>Whether this version of the game still knows what is to be done, and what for.</summary>
    public bool IsKnown => Enum.IsDefined(typeof(DailyTaskType), _dailyTaskType) && _reward is not null;

    /// <summary>What the player gets for it.</summary>
    public ConsumablePack Reward => _reward;

    /// <summary>How far it is done.</summary>
    public int Current
    {
        get => _current;
        set => Set(ref _current, value);
    }

    public int Total
    {
        get => _total;
        set => Set(ref _total, value);
    }

    /// <summary>Whether the player has collected the reward.</summary>
    public bool IsClosed
    {
        get => _isClosed;
        set => Set(ref _isClosed, value);
    }

    /// <summary>Whether it counts on islands only.</summary>
    public bool IsExpeditionTask => _isExpeditionTask;

    public bool IsComplete => _current >= _total;

    /// <summary>Whether it is one of those that the player does by playing, and not the one for all of them.</summary>
    public bool IsDrawn => DailyTaskType != DailyTaskType.CompleteAllTasks;
}
