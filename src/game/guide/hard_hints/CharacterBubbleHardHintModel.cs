using System.Numerics;

namespace Game.UI;

/// <summary>Says something, with a finger on a point or from a place of the screen.</summary>
public sealed class CharacterBubbleHardHintModel : CharacterBubbleHardHintModelBase
{
    public CharacterBubbleHardHintModel(string hintKey, Vector3 anchorPosition, float anchorRotation)
        : base(hintKey) => (AnchorPosition, AnchorRotation, ArrowLook) = (anchorPosition, anchorRotation, HintArrowLook.FingerTap);

    public CharacterBubbleHardHintModel(string hintKey, string bubbleSlot)
        : base(hintKey) => (BubbleSlot, ArrowLook) = (bubbleSlot, HintArrowLook.None);

    public override float AnchorRotation { get; }

    public override HintArrowLook ArrowLook { get; }

    public override string? BubbleSlot { get; init; }
}
