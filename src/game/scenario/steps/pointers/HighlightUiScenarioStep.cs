/*
 * Lifts the UI element behind an anchor to a sorting layer of its own until the step is disposed.
 * The lift comes a frame after the start, and the step completes itself only if the anchor is not
 * found.
 */
using Core.UI.Components;
using Core.UI.Utils;
using Engine.Assets;
using Engine.Drawing;

namespace Game.Scenario.ScenarioSteps;

public sealed class HighlightUiScenarioStepData : ScenarioStepData<HighlightUiScenarioStep>, IAnchorStepData
{
    [field: Needed]
    public string Anchor { get; init; } = "";

    /// <summary>Whether the player can only look at the element.</summary>
    public bool SkipUiRaycaster { get; init; }

    public SortingLayer SortingLayerName { get; init; } = SortingLayer.UIForeground;

    public IEnumerable<string> Anchors => [Anchor];

    public override bool EndsByItself => false;
}

/// <summary>Lifts an element above all else while it runs.</summary>
public sealed class HighlightUiScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<HighlightUiScenarioStepData>(data, parameters)
{
    private IDisposable? _highlight;

    protected override void OnExecute() => Lift().SafeForget();

    /// <summary>
    /// There is no highlight if the step ends before the next frame or the anchor was missing.
    /// </summary>
    protected override void OnDispose() => _highlight?.Dispose();

    private async Flow Lift()
    {
        // Looking a frame later also finds an anchor that is registered during the frame in which
        // the step starts.
        await Flow.NextFrame(EndToken);
        if (AnchorManager.TryGetAnchor(Data.Anchor, out IAnchorTransform? anchor))
        {
            _highlight = CanvasHighlightUtil.CreateHighlight(
                anchor.GetTransform().SceneObject, Data.SortingLayerName, isTouchable: !Data.SkipUiRaycaster);
        }
        else
        {
            // With nothing to show, the step would otherwise hold its place until ended from
            // outside.
            Complete();
        }
    }
}
