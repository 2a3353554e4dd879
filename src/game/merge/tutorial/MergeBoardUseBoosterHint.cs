using Core.Items;
using Game.UI;

namespace Game.Merge.Tutorial;

/// <summary>Asks the player to bring a tool onto the board.</summary>
public sealed class MergeBoardUseBoosterHint(ItemReference booster, string hintKey)
    : AnchorHint(hintKey, $"booster_widget_{booster.Guid}", $"booster_widget_{booster.Guid}")
{
    public override HintArrowLook ArrowLook => HintArrowLook.FingerTap;

    public override float AnchorRotation => 90;
}
