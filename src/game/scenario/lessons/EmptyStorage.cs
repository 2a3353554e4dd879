using Core.UI.Components;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.Requirements;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts;

public sealed class SearchOnLocationTutorialConfig : TutorialScriptConfig
{
    /// <summary>The lesson begins only when all of these hold: what it leads to must be there for the player.</summary>
    public IReadOnlyList<IRequirement> Requirements { get; init; } = [];

    public override Type ScriptType => typeof(SearchOnLocationTutorialScript);
}

/// <summary>Shows where more comes from when the player first taps an empty storage.</summary>
public sealed class SearchOnLocationTutorialScript : Lesson<SearchOnLocationTutorialConfig>
{
    private const string STEP_1 = "Step1";
    private const string Button = MergeStorageInfo.SEARCH_BUTTON_ANCHOR;

    [Inject]
    private Spotlight Spotlight { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    // When the lesson's turn comes, the player may have chosen something else, which has no such button.
    protected override bool CanRun() =>
        MergeContext.IsBoardOpen && AnchorManager.HasAnchor(Button) && RequirementChecker.Check(Config.Requirements);

    protected override string GetStepAnalyticsId(string stepId) => "hard_empty_warehouse_01";

    protected override IEnumerable<TutorialStepData> GetSteps() => [(PointAtSearchButton, STEP_1)];

    [EventHandler(MergeEvent.STORAGE_EMPTY)]
    private void OnStorageEmpty() => Trigger();

    private async Flow PointAtSearchButton()
    {
        using (await Spotlight.Show(this, Button, Button, rotation: -45, EndToken))
        {
            // The button goes with the panel, whatever takes that away.
            await Flow.WaitUntil(() => !MergeContext.IsBoardOpen || !AnchorManager.HasAnchor(Button), EndToken);
        }

        if (!MergeContext.IsBoardOpen)
        {
            TrackStep("hard_empty_warehouse_02");
        }
    }
}
