using System.Numerics;
using Core.UI;
using Game.HardHints;

namespace Game.UI;

/// <summary>
/// A hint that the player must follow: what a character says, and where an arrow points. Whatever it holds ready for the
/// player it gives free when it is disposed.
/// </summary>
public abstract class CharacterBubbleHardHintModelBase(string hintKey) : UIModel(Address), IHardHintModel
{
    public const string Address = "Assets/GameAssets/UI/HardHints/CharacterBubble";

    /// <summary>What the character says.</summary>
    public virtual string HintKey { get; } = hintKey;

    /// <summary>How far the arrow stands from the point.</summary>
    public virtual float AnchorOffset { get; init; } = 120;

    /// <summary>The point of the world that the arrow points at. It may move.</summary>
    public virtual Vector3 AnchorPosition => default;

    /// <summary>Degrees.</summary>
    public virtual float AnchorRotation => 0;

    public virtual HintArrowLook ArrowLook => HintArrowLook.Arrow;

    /// <summary>Where the bubble is put; without one it keeps clear of the arrow.</summary>
    public virtual string? BubbleSlot { get; init; }

    /// <summary>The middles of cells that the bubble must not hide. It is put elsewhere if it would.</summary>
    public virtual IReadOnlyList<Vector3> Cells => [];

    public override Type GetViewType() => typeof(CharacterBubbleHardHintView);

    public virtual void Dispose() => GC.SuppressFinalize(this);
}

public enum HintArrowLook
{
    None = 0,
    Arrow = 1,
    Finger = 2,
    FingerTap = 3,
}
