using Engine.Assets;

namespace Core.ActionQueue;

/// <summary>Orders the queue's work: which groups there are in a game state, and what belongs to each.</summary>
public sealed class ActionQueueConfig : ConfigAsset
{
    private readonly ActionQueuePreferences _preferences = new();
    private readonly ActionQueuePriorityConfig _priority = new();

    public ActionQueuePreferences Preferences => _preferences;

    public ActionQueuePriorityConfig Priority => _priority;
}
