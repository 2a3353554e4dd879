using Game.UI;

namespace Game.Merge.Tutorial;

/// <summary>Asks the player to read about the selected item.</summary>
public sealed class MergeBoardItemTooltipInfoHint(string hintKey)
    : AnchorHint(hintKey, "MergeItemInfoBlock_InfoButton", "MergeItemInfoBlock")
{
    public override HintArrowLook ArrowLook => HintArrowLook.Finger;

    public override float AnchorRotation => -45;
}
