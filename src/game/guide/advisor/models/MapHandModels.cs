using Game.Expedition.Entities;
using Game.Location;
using Game.Tags;

namespace Game.Expedition.Advisor;

/// <summary>A hand that taps something on the map until the player has dealt with it.</summary>
public abstract class MapHandModel(string path, object key, ITagSelector? selector, IPivot pivot, bool hard)
    : AdvisorPointerModel(path, key, pivot, duration: 0, hard, infinite: false)
{
    /// <summary>Which objects count as the one that is meant; without one, the hand's owner, or all if that is no object.</summary>
    public ITagSelector? Selector { get; } = selector;

    public bool Means(IEntity entity) => Selector?.Match(entity.Tags) ?? (Key is not IEntity owner || ReferenceEquals(owner, entity));
}

public sealed class TutorialHandEntityModel(object key, ITagSelector? selector, IPivot pivot, bool hard)
    : MapHandModel(PATH, key, selector, pivot, hard)
{
    public const string PATH = "Assets/GameAssets/UI/Advisor/TutorialHandEntity";

    public TutorialHandEntityModel(object key, IPivot pivot, bool hard)
        : this(key, selector: null, pivot, hard)
    {
    }
}

/// <summary>With a bubble that says what the hand is about.</summary>
public sealed class TutorialHandWithBubbleModel(object key, ITagSelector? selector, IPivot pivot, IPivot bubblePivot, bool hard)
    : MapHandModel(PATH, key, selector, pivot, hard)
{
    public const string PATH = "Assets/GameAssets/UI/Advisor/TutorialHandWithBubble";

    public TutorialHandWithBubbleModel(object key, IPivot pivot, IPivot bubblePivot, bool hard)
        : this(key, selector: null, pivot, bubblePivot, hard)
    {
    }

    public IPivot BubblePivot { get; } = bubblePivot;
}

/// <summary>Rests while the player touches the screen.</summary>
public sealed class TutorialHandModel(object key, IPivot pivot, bool hard)
    : AdvisorPointerModel(PATH, key, pivot, duration: 0, hard, infinite: false)
{
    public const string PATH = "Assets/GameAssets/UI/Advisor/TutorialHand";
}

/// <summary>Shows how pieces are given to something that wants several.</summary>
public sealed class TutorialHandComplexInteractionModel(object key, IPivot pivot, IPivot bubblePivot, bool hard)
    : MapHandModel(PATH, key, selector: null, pivot, hard)
{
    public const string PATH = "Assets/GameAssets/UI/Advisor/TutorialHandComplexInteraction";

    public IPivot BubblePivot { get; } = bubblePivot;
}
