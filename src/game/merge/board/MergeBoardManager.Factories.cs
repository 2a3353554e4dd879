using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>Items that make others out of what is dropped onto them.</summary>
public sealed partial class MergeBoardManager
{
    public enum FactoryInteractionStatus
    {
        Success = 0,
        NotSuitableItem = 1,
        Busy = 2,
    }

    /// <summary>Finishes what a factory makes, for coins if much time is left.</summary>
    public void SpeedUpFactory(MergeItemRecord factory)
    {
    }

    private FactoryInteractionStatus AddToFactory(MergeFactoryConfig factory, MergeBoardCell source, MergeBoardCell target) =>
        FactoryInteractionStatus.NotSuitableItem;

    private void NotifyFactoryStatus(MergeBoardCell target, FactoryInteractionStatus status)
    {
    }

    private bool CanAddToFactory(MergeFactoryConfig factory, MergeItemRecord source, MergeItemRecord target) => false;

    private void TryCollectFactoryResult(MergeBoardCell cell, FactoryItemComponent factory)
    {
    }
}
