using Core.UI.Components.Window;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>The lootbox on the board that the player asks about.</summary>
public sealed class LootboxInfoPopupModel(MergeItemRecord itemRecord) : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/UI/Merge/LootboxInfoPopup";

    public MergeItemRecord ItemRecord { get; } = itemRecord;

    public LootboxItemComponent LootboxComponent { get; } = itemRecord.GetComponent<LootboxItemComponent>()!;
}
