using Core.Common;

namespace Game.Merge.MergeHints;

public static class HintLock
{
    /// <summary>Keeps hints away until the result is disposed.</summary>
    public static IDisposable HoldHints(this MergeBoardHintManager manager)
    {
        manager.AddHintLock();
        return new Disposable(manager.RemoveHintLock);
    }
}
