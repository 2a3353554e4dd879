using Core.UI;
using Game.Location;

namespace Game.Processes;

/// <summary>The timer of a process over its object.</summary>
/// <param name="templateKey">The address of its view.</param>
/// <param name="processItem">What takes its time.</param>
/// <param name="pivot">The point that the timer hangs over.</param>
/// <param name="instanceId">The object's number on the map.</param>
/// <param name="showFreeButton">Whether the last seconds are given away.</param>
public class ProcessInlayModel(string templateKey, IProcessItem processItem, IPivot pivot, int instanceId, bool showFreeButton)
    : UIModel(templateKey)
{
    public IProcessItem ProcessItem { get; } = processItem;

    public IPivot Pivot { get; } = pivot;

    public int InstanceId { get; } = instanceId;

    public bool ShowFreeButton { get; } = showFreeButton;
}

/// <summary>Opens the timers of processes.</summary>
public sealed class ProcessInlayController : UIController<ProcessInlayModel>;
