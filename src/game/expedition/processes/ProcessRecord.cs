using Core.PlayerProfile;

namespace Game.Processes;

/// <summary>The saved processes of one manager, at most one for each key.</summary>
public abstract class ProcessRecord<TKey, TItem> : ProfileRecord
    where TKey : notnull
    where TItem : ProcessItemBase<TKey>
{
    public IReadOnlyDictionary<TKey, TItem> Processes => Items;

    /// <summary>The saved field; each record knows how its keys are written.</summary>
    protected internal abstract Dictionary<TKey, TItem> Items { get; }

    public void AddProcess(TItem item)
    {
        Items.Add(item.Key, item);
        SetDirty();
    }

    public void RemoveProcess(TKey key)
    {
        if (Items.Remove(key))
        {
            SetDirty();
        }
    }
}
