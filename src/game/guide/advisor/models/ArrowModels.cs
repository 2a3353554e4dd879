using Game.Location;

namespace Game.Expedition.Advisor;

/// <summary>An arrow over something on the map. At 0 degrees it points down; positive ones turn it to the left.</summary>
public sealed class MapArrowModel(object key, IPivot pivot, float duration, bool hard, float rotation)
    : AdvisorPointerModel(PATH, key, pivot, duration, hard, infinite: false)
{
    public const string PATH = "Assets/GameAssets/UI/Advisor/MapArrow";

    public float Rotation { get; } = rotation;
}

/// <summary>An arrow that points at an element of the canvas.</summary>
public sealed class UIArrowModel : AdvisorPointerModel
{
    public const string PATH = "Assets/GameAssets/UI/Advisor/UIArrow";

    public UIArrowModel(object key, string anchor, float rotation, float duration, bool hard, bool infinite)
        : base(PATH, key, pivot: null, duration, hard, infinite) => (Anchor, Rotation) = (anchor, rotation);

    public UIArrowModel(object key, Transform anchor, float rotation, float duration, bool hard, bool infinite)
        : base(PATH, key, pivot: null, duration, hard, infinite) => (Transform, Rotation) = (anchor, rotation);

    /// <summary>The name of the anchor, unless the element itself is given.</summary>
    public string? Anchor { get; }

    public Transform? Transform { get; }

    public float Rotation { get; }
}
