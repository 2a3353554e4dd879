using Core.Common;
using Game.Expedition.Entities;
using Game.Tags;

namespace Game.Expedition;

/// <summary>Why an object doesn't answer; decides what the player is told.</summary>
public enum RestrictionReason
{
    Other = 0,
    Tutorial = 1,
}

/// <summary>Lets stories and lessons say which objects of the map answer taps.</summary>
public sealed class ExpeditionInputRestrictionController
{
    private readonly Dictionary<string, IRestrictionItem> _restrictions = [];

    public interface IRestrictionItem
    {
        string Id { get; }

        RestrictionReason Reason { get; }

        /// <summary>True to keep the player from what the restriction names, false to keep them from all else.</summary>
        bool IsForbidden { set; }

        bool IsRestricted(IEntity entity);
    }

    /// <summary>Closes all objects that the selector picks. The id must be a new one.</summary>
    public void SetRestriction(string id, RestrictionReason reason, ITagSelector tagSelector) =>
        _restrictions.Add(id, new TagRestriction(id, reason, tagSelector));

    /// <summary>Closes one object. The id must be a new one.</summary>
    public IRestrictionItem SetRestriction(string id, RestrictionReason reason, long entityId)
    {
        var restriction = new EntityRestriction(id, reason, entityId);
        _restrictions.Add(id, restriction);
        return restriction;
    }

    /// <summary>Closes all objects but one, for a lesson, until the result is disposed. The id must be a new one.</summary>
    public IDisposable LeaveOnly(string id, IEntity entity)
    {
        SetRestriction(id, RestrictionReason.Tutorial, entity.InstanceId).IsForbidden = false;
        return new Disposable(() => RemoveRestriction(id));
    }

    public void RemoveRestriction(string id) => _restrictions.Remove(id);

    public bool IsRestricted(string id) => _restrictions.ContainsKey(id);

    public bool IsRestricted(IEntity entity, out RestrictionReason reason)
    {
        foreach (var restriction in _restrictions.Values)
        {
            if (restriction.IsRestricted(entity))
            {
                reason = restriction.Reason;
                return true;
            }
        }

        reason = RestrictionReason.Other;
        return false;
    }

    public sealed class TagRestriction(string id, RestrictionReason reason, ITagSelector tagSelector) : IRestrictionItem
    {
        public string Id { get; } = id;

        public RestrictionReason Reason { get; } = reason;

        public bool IsForbidden { get; set; } = true;

        public ITagSelector TagSelector { get; } = tagSelector;

        public bool IsRestricted(IEntity entity) => TagSelector.Match(entity.Tags) == IsForbidden;
    }

    public sealed class EntityRestriction(string id, RestrictionReason reason, long entityId) : IRestrictionItem
    {
        public string Id { get; } = id;

        public RestrictionReason Reason { get; } = reason;

        public bool IsForbidden { get; set; } = true;

        public long EntityId { get; } = entityId;

        public bool IsRestricted(IEntity entity) => (entity.InstanceId == EntityId) == IsForbidden;
    }
}
