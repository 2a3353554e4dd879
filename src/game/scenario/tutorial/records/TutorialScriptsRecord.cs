using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Tutorial;

/// <summary>Something that a script remembers besides its step.</summary>
public interface ITutorialCustomRecord;

/// <summary>The scripts that have begun and are not over.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class TutorialScriptsRecord : ProfileRecord
{
    [JsonProperty("records"), JsonConverter(typeof(JsonConverterDictionary<TutorialScriptReference, TutorialScriptRecord>))]
    private readonly Dictionary<TutorialScriptReference, TutorialScriptRecord> _records = [];

    public IReadOnlyCollection<TutorialScriptRecord> Records => _records.Values;

    public TutorialScriptRecord? Find(TutorialScriptReference script) => _records.GetValueOrDefault(script);

    /// <summary>The script's record, made when it is missing.</summary>
    public TutorialScriptRecord Acquire(TutorialScriptReference script)
    {
        if (!_records.TryGetValue(script, out var record))
        {
            _records.Add(script, record = new TutorialScriptRecord());
        }

        return record;
    }

    public void Remove(TutorialScriptReference script)
    {
        _records.Remove(script);
        SetDirty();
    }
}

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class TutorialScriptRecord : ProfileRecord
{
    [JsonProperty("step")]
    private string? _step;

    [JsonProperty("customRecords"), JsonConverter(typeof(JsonConverterPolymorphicList<ITutorialCustomRecord>))]
    private List<ITutorialCustomRecord> _customRecords = [];

    /// <summary>The key of the step at which the script goes on.</summary>
    public string? Step
    {
        get => _step;
        set => Set(ref _step, value);
    }

    public List<ITutorialCustomRecord> CustomRecords
    {
        get => _customRecords;
        set => Set(ref _customRecords, value);
    }
}
