using System.Runtime.Serialization;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Engine.Assets;
using Newtonsoft.Json;

namespace Game.Quests;

/// <summary>How far the player has come in the quests of one location.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class QuestProfile : ProfileRecord
{
    [JsonProperty("_quests"), JsonConverter(typeof(JsonConverterDictionary<QuestReference, QuestRecord>))]
    private readonly Dictionary<QuestReference, QuestRecord> _quests = [];

    /// <summary>The quest's record, made when it is missing.</summary>
    public QuestRecord Get(QuestReference reference)
    {
        if (!_quests.TryGetValue(reference, out var record))
        {
            _quests.Add(reference, record = new QuestRecord(reference));
            SetDirty();
        }

        return record;
    }

    public bool IsInitiated(QuestReference reference) => _quests.GetValueOrDefault(reference) is { IsInitiated: true };

    public bool IsActivated(QuestReference reference) => _quests.GetValueOrDefault(reference) is { IsActivated: true };

    public bool IsCompleted(QuestReference reference) => _quests.GetValueOrDefault(reference) is { IsCompleted: true };

    public bool IsConcluded(QuestReference reference) => _quests.GetValueOrDefault(reference) is { IsConcluded: true };

    // In a damaged file a record may have a name that no quest has. It would begin anew.
    [OnDeserialized]
    private void FileByQuest(StreamingContext context)
    {
        foreach (var (name, record) in _quests.Where(quest => AssetStore.Current.Catalogue.Find(quest.Key.Guid) is null).ToArray())
        {
            if (_quests.TryAdd(record.Reference, record))
            {
                _quests.Remove(name);
            }
        }
    }
}
