using Core.Items;
using Engine.Assets;
using Game.Requirements;

namespace Game.Tutorial;

/// <summary>Asks whether the player has passed a moment of the tutorials.</summary>
public sealed class GameTutorialCompleted : Requirement<bool>
{
    [Needed]
    private readonly string _tutorialKey = "";

    public string TutorialKey => _tutorialKey;
}

/// <summary>Met when the player has passed a script, whatever value stands beside it.</summary>
public sealed class GameScriptableTutorialCompleted : Requirement<bool>
{
    [Needed]
    private readonly TutorialScriptReference _reference = null!;

    public TutorialScriptReference Reference => _reference;
}

/// <summary>Asks whether the player has at least so many of an item.</summary>
public sealed class ItemCountRequirement : Requirement<bool>
{
    [Needed]
    private readonly ItemReference _itemReference = null!;
    private readonly int _amount;

    public ItemReference ItemReference => _itemReference;

    public int Amount => _amount;
}

/// <summary>Asks whether at least so many lootboxes wait for a place on the board.</summary>
public sealed class LootboxCountRequirement : Requirement<bool>
{
    private readonly int _amount;

    public int Amount => _amount;
}

/// <summary>Met when the board has an empty cell besides the one in its corner.</summary>
public sealed class EmptyCellExistRequirement : IRequirement;

/// <summary>Met when a script is at this step, whatever value stands beside it.</summary>
public sealed class TutorialScriptActiveRequirement : Requirement<bool>
{
    [Needed]
    private readonly TutorialScriptReference _tutorialScriptReference = null!;
    private readonly string _step = "";

    public TutorialScriptReference TutorialScriptReference => _tutorialScriptReference;

    public string Step => _step;
}
