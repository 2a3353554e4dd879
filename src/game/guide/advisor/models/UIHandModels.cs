using System.Numerics;

namespace Game.Expedition.Advisor;

/// <summary>How a moving hand goes through its points.</summary>
public enum TutorialHandMode
{
    /// <summary>Taps each.</summary>
    FirstClick = 0,

    /// <summary>Taps each but the first, and returns to that.</summary>
    ClickReturnToFirst = 1,

    /// <summary>Drags from the first through the others.</summary>
    Merge = 2,
}

/// <summary>A hand that taps an element of the canvas. At 0 degrees the finger points up.</summary>
public sealed class TutorialUiHandModel(object key, string anchor, float rotation, bool hard) : AdvisorModel(key, hard, PATH)
{
    public const string PATH = "Assets/GameAssets/UI/Advisor/TutorialUiHand";

    /// <summary>The anchor's name.</summary>
    public string Anchor { get; } = anchor;

    public float Rotation { get; } = rotation;

    /// <summary>Whether the hand goes by itself, after so many <see cref="Clicks"/>.</summary>
    public bool AutoClose { get; set; }

    public int Clicks { get; set; } = 3;

    /// <summary>Whether the anchor may be missing.</summary>
    public bool IgnoreErrors { get; set; }

    /// <summary>A hand for an anchor that may be missing.</summary>
    public static TutorialUiHandModel CreateObsolete(object key, string anchor, float rotation, bool hard) =>
        new(key, anchor, rotation, hard) { IgnoreErrors = true };
}

/// <summary>A hand that shows a way over the canvas, again and again.</summary>
public sealed class TutorialUIMoveHandModel(object key, bool hard, float rotation, IReadOnlyList<Vector3> points)
    : AdvisorModel(key, hard, PATH)
{
    public const string PATH = "Assets/GameAssets/UI/Advisor/TutorialUIMoveHand";

    public float Rotation { get; } = rotation;

    /// <summary>In the world. Others count from the next round on.</summary>
    public IReadOnlyList<Vector3> Points { get; set; } = points;

    public TutorialHandMode HandMode { get; set; }

    public TutorialUIMoveHandModel SetHandMode(TutorialHandMode mode)
    {
        HandMode = mode;
        return this;
    }

    public void UpdatePoints(IReadOnlyList<Vector3> points) => Points = points;
}
