using Game.UI;

namespace Game.Merge.Tutorial;

/// <summary>Asks the player to read about the selected item.</summary>
public sealed class MergeBoardItemTooltipInfoHint(string hintKey)
    : AnchorHint(hintKey, "MergeItemInfoBlock_InfoButton", "MergeItemInfoBlock")
{
    public override HintArrowLook ArrowLook => HintArrowLook.Finger;

    // So that the finger's tip touches the button.
    public override float AnchorOffset => 90;

    public override float AnchorRotation => -45;

    // On the left lies more of the board, and perhaps the item.
    public override string BubbleSlot => "Right";
}
