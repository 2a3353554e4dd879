/*
 * Two steps that act on a scroll list found by the name of its anchor: one switches it on or off,
 * the other scrolls it to an element. Both look the list up when they execute and complete at once
 * even if nothing is found, so a missing anchor does not hold up the scenario.
 */
using Core.Common;
using Core.UI.Components;
using Core.UI.Extensions;
using Engine.Assets;
using Engine.Ui;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class ScrollPanelEnableScenarioData : ScenarioStepData<ScrollPanelEnableScenarioStep>, IAnchorStepData
{
    [field: Needed]
    public string ScrollPanelAnchor { get; init; } = "";

    public bool Enable { get; init; }

    public IEnumerable<string> Anchors => [ScrollPanelAnchor];
}

/// <summary>Lets the player scroll a list, or no longer. The list is free again when the scenario ends.</summary>
public sealed class ScrollPanelEnableScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ScrollPanelEnableScenarioData>(data, parameters)
{
    protected override void OnExecute()
    {
        if (ScrollPanels.Find(Data.ScrollPanelAnchor) is { } panel)
        {
            panel.IsEnabled = Data.Enable;
            if (!Data.Enable)
            {
                // The undo goes to the scenario's holdings and not to this step, which completes
                // right below while the list has to stay locked.
                GetParameter<ScenarioHoldings>()!.Add(panel, new Disposable(() => panel.IsEnabled = true));
            }
        }

        Complete();
    }
}

public sealed class ScrollPanelToCenterScenarioStepData : ScenarioStepData<ScrollPanelToCenterScenarioStep>, IAnchorStepData
{
    [field: Needed]
    public string ScrollPanelAnchor { get; init; } = "";

    [field: Needed]
    public string TargetItemAnchor { get; init; } = "";

    public IEnumerable<string> Anchors => [ScrollPanelAnchor, TargetItemAnchor];
}

/// <summary>Brings an element into the middle of its list.</summary>
public sealed class ScrollPanelToCenterScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ScrollPanelToCenterScenarioStepData>(data, parameters)
{
    protected override void OnExecute()
    {
        if (ScrollPanels.Find(Data.ScrollPanelAnchor) is { } panel
            && AnchorManager.GetAnchor(Data.TargetItemAnchor) is IAnchorTransform anchor
            && anchor.GetTransform() is RectTransform target)
        {
            // The scroll is started but not awaited, so the step completes without waiting for its
            // end.
            panel.ScrollToCenter(target).SafeForget();
        }

        Complete();
    }
}

file static class ScrollPanels
{
    /// <summary>
    /// Gives null if the anchor is missing or is no IAnchorTransform, because ?. then skips the
    /// rest of the chain.
    /// </summary>
    public static ScrollView? Find(string anchor) =>
        (AnchorManager.GetAnchor(anchor) as IAnchorTransform)?.GetTransform().SceneObject.Get<ScrollView>();
}
