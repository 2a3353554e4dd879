/*
 * Builds a small location with a single lesson out of written assets, restarts into it and waits
 * until the profile holds that lesson as completed. Nobody plays or taps, so the lesson has to
 * finish by itself.
 */
using Core.PlayerProfile;
using Engine.Assets;
using Game.Tutorial;

/// <summary>A lesson that plays a scenario between two moments of a quest.</summary>
public sealed class QuestScenarioTests : MapFixture
{
    [Fact]
    public void One_whose_end_comes_while_it_waits_for_its_turn_is_over_as_soon_as_it_begins()
    {
        // The list named All is what a location refers to, and it points on to Glance, whose only
        // step waits one second.
        Write("Test/Lessons", """
            [
              { "$type": "TutorialConfig", "$name": "All", "tutorialScripts": ["Test/Lessons/Glance"] },
              {
                "$type": "TutorialScriptDescriptor",
                "$name": "Glance",
                "config": {
                  "$type": "QuestScenarioTutorialConfig",
                  "scenarioData": { "scenarioSteps": [{ "$type": "WaitScenarioStepData", "seconds": 1 }] }
                }
              }
            ]
            """);
        Enter("ssss", "sZss", "ssss");
        Write("Locations/P_001PE_Assets", """
            { "$type": "MergeExpeditionAssetsConfig", "locationView": "Test/Map", "content": "Test/Content", "tutorialConfig": "Test/Lessons/All" }
            """);
        // The restart comes after both writes, so the game starts with the location that names the
        // lesson list.
        Restart();
        var lesson = AssetStore.Current!.LoadNow<TutorialScriptDescriptor>("Test/Lessons/Glance")!.Reference;
        Host.Until(() => Get<IProfileManager>().Get<TutorialProfile>().IsCompleted(lesson));
    }
}
