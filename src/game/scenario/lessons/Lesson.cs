/*
 * Injects the services that lessons share, so that a derived script declares only its own; the
 * setters are private, so subclasses can read but not replace them, and as each starts as null!,
 * none may be used before injection has run.
 */
using Core.UI.Components.Window;
using Game.Expedition.Advisor;
using Game.Merge;
using Game.Quests;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts;

/// <summary>A script with what nearly every lesson works with.</summary>
public abstract class Lesson<TConfig> : TutorialScript<TConfig>
    where TConfig : TutorialScriptConfig
{
    [Inject]
    protected IMergeContext MergeContext { get; private set; } = null!;

    [Inject]
    protected QuestManager QuestManager { get; private set; } = null!;

    [Inject]
    protected WindowManager WindowManager { get; private set; } = null!;

    [Inject]
    protected AdvisorController AdvisorController { get; private set; } = null!;

    [Inject]
    protected TutorialLockManager TutorialLockManager { get; private set; } = null!;

    [Inject]
    protected TutorialAwaiter Awaiter { get; private set; } = null!;
}
