/*
 * Teaches a first craft in the workshop that a tag selector finds: open its window, begin the
 * work, end it with the free button, take the product. Events call Trigger; OnTrigger completes
 * the lesson if its quest is already done, and CanRun wants the board closed and the preceding
 * lesson completed. The steps themselves are methods of WorkshopLesson.
 */
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Crafting.UI;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Components;
using Game.Kovra;
using Game.Location;
using Game.Quests;
using Game.Scenario.ScenarioSteps;
using Game.Tags;

namespace Game.Tutorial.Scripts.FarmContent1;

public sealed class FarmContent15TutorialConfig : TutorialScriptConfig
{
    /// <summary>The lesson before this one.</summary>
    [field: Needed]
    public TutorialScriptReference Reference { get; init; } = null!;

    /// <summary>What asks for the first thing. Whoever has made it needs no lesson.</summary>
    [field: Needed]
    public QuestReference Quest { get; init; } = null!;

    /// <summary>The workshop.</summary>
    [field: Needed]
    public ITagSelector TagSelector { get; init; } = null!;

    public override Type ScriptType => typeof(FarmContent15TutorialScript);
}

/// <summary>Has the player make the first thing in a workshop.</summary>
public sealed class FarmContent15TutorialScript : WorkshopLesson<FarmContent15TutorialConfig, ProductionBuildingModel>
{
    /// <summary>
    /// Seconds that Press waits once a button has done its work, with the hand hidden, before the
    /// step ends.
    /// </summary>
    private const float Moment = 0.5f;

    protected override IEntity? Workshop => Context.FindTarget(Config.TagSelector);

    /// <summary>Whether there is enough for the recipe that the window offers first.</summary>
    protected override bool HasIngredients => Workshop?.EntityConfig.GetComponent<CraftStation>().Recipes[^1] is { } recipe
        && ItemManager.Check(recipe.Cost, negate: true);

    protected override void OnTrigger()
    {
        if (QuestManager.IsQuestCompleted(Config.Quest))
        {
            Complete();
        }
    }

    /// <summary>
    /// The first step points at the workshop and doesn't lead off the board, so the board must be
    /// closed already. MergeScreenEvent.HIDE and TutorialEvent.COMPLETED below announce changes to
    /// these two conditions.
    /// </summary>
    protected override bool CanRun() => !MergeContext.IsBoardOpen && TutorialProfile.IsCompleted(Config.Reference);

    /// <summary>
    /// Step3 shows nothing if the work has run out meanwhile, as Press asks for !IsWorking before
    /// it points.
    /// </summary>
    protected override IEnumerable<TutorialStepData> GetSteps() =>
    [
        (() => Visit("hard_12_01", "hard_12_02"), "Step1"),
        (() => BeginWork("hard_13_01", "hard_13_02", Moment), "Step2"),
        (() => Press(FreeButton, () => !IsWorking, "hard_14_01", "hard_14_02", Moment), "Step3"),
        (() => Take("hard_15_01", "hard_15_02"), "Step4"),
    ];

    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(MergeScreenEvent.HIDE)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    [EventHandler(TutorialEvent.COMPLETED)]
    private void OnProgress() => Trigger();
}
