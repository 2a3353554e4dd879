/*
 * Describes a bubble hint in one of two forms, set by the constructor used: a tapping finger at a
 * point of the world, or a bubble in a named slot without any pointer.
 */
using System.Numerics;

namespace Game.UI;

/// <summary>Says something, with a finger on a point or from a place of the screen.</summary>
public sealed class CharacterBubbleHardHintModel : CharacterBubbleHardHintModelBase
{
    private readonly Func<Vector3>? _anchorPosition;

    public CharacterBubbleHardHintModel(string hintKey, Func<Vector3> anchorPosition, float anchorRotation)
        : base(hintKey) => (_anchorPosition, AnchorRotation, ArrowLook) = (anchorPosition, anchorRotation, HintArrowLook.FingerTap);

    public CharacterBubbleHardHintModel(string hintKey, string bubbleSlot)
        : base(hintKey) => (BubbleSlot, ArrowLook) = (bubbleSlot, HintArrowLook.None);

    /// <summary>
    /// The function is called again on each read, so the finger can follow a moving target. Without
    /// one the point is the zero vector, which the view leaves out when it looks for a free slot.
    /// </summary>
    public override Vector3 AnchorPosition => _anchorPosition?.Invoke() ?? default;

    public override float AnchorRotation { get; }

    public override HintArrowLook ArrowLook { get; }

    public override string? BubbleSlot { get; init; }
}
