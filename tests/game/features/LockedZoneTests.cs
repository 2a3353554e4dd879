/*
 * Checks when zones of fog open after the player reaches their level, and what holds them back.
 * The constructor, which runs anew for each test, builds a map with two zones for level 3 and one
 * for level 9 and goes home. The tests then raise the level and count the zones left among the
 * map's entities, as an opened zone is removed from them. A board, a window or a level-up screen
 * in front delays the opening, and leaving in the middle of it must not lose the rest.
 */
using Core.GameState;
using Core.Localization;
using Core.UI.Components.Window;
using Game.Core;
using Game.Expedition;
using Game.Location;
using Game.Profile;
using Game.Quests;
using Game.Settings;
using Game.UI.Transition;

/// <summary>Fog over a part of the home lifts when the player has earned it, and never comes back.</summary>
public sealed class LockedZoneTests : GiverFixture
{
    public LockedZoneTests()
    {
        Zone('F', level: 3);
        Zone('X', level: 3);
        // Never reached in these tests, so it shows that a higher level's fog stays.
        Zone('H', level: 9);
        Enter(
            "wwwwwwwww",
            "wssssssww",
            "wsFsXsHww",
            "wssssssww",
            "wssZsssww",
            "wwwwwwwww");
        GoHome();
    }

    [Fact]
    public void Zones_open_one_after_the_other()
    {
        Assert.NotNull(Host.TryFind("LockedZoneTooltip"));
        ReachLevel3();
        // Stops as soon as the first zone is gone. Exactly one must be left at that moment,
        // otherwise both would have opened together.
        Host.Until(() => Map.Entities.Count(IsOpeningZone) < 2);
        Assert.Single(Map.Entities, IsOpeningZone);

        // Meanwhile a button does nothing, and says nothing of a hand that isn't there.
        Host.Tap("Settings");
        Host.Seconds(0.5);
        // While the fog lifts, the tap on Settings must open no window and must not bring the
        // tutorial's hint either.
        Assert.False(Host.Shows(Get<ILocalizationManager>().Localize("tutor.lock.hint")) || Get<WindowManager>().HasActive);
        Host.Seconds(3.5);
        Assert.DoesNotContain(Map.Entities, IsOpeningZone);
        Assert.Contains(Map.Entities, entity => entity.EntityConfig.Id == "H");

        // The player can use everything again.
        Host.Tap("Settings");
        Host.Seconds(1);
        Host.Tap("Body/Close");
        Host.Seconds(1);
        // A new start must find the zones still open, so their removal has to be saved.
        Restart();
        Assert.DoesNotContain(Map.Entities, IsOpeningZone);
    }

    [Fact]
    public void The_fog_waits_until_the_board_no_longer_hides_it()
    {
        Host.Tap("Merge board");
        Host.Seconds(1);
        // Written straight into the record, so there is no level-up window to close as there is in
        // ReachLevel3.
        Get<PlayerController>().PlayerRecord.Level = 3;
        Get<WindowManager>().Show(new SettingsModel());
        Host.Seconds(1);
        // Closing a window isn't enough to start the opening here, because the board is still in
        // front of the home. Both zones must be left until Home is tapped.
        Host.Press(Engine.Input.Key.Escape);
        Host.Seconds(5);
        Assert.Equal(2, Map.Entities.Count(IsOpeningZone));
        Host.Tap("Home");
        Host.Seconds(6);
        Assert.DoesNotContain(Map.Entities, IsOpeningZone);
    }

    [Fact]
    public void The_fog_waits_until_no_window_hides_it()
    {
        Give("Common/Items/PorchChest", 1);
        Host.Seconds(2);
        Get<PlayerController>().PlayerRecord.Level = 3;
        Host.Seconds(2);
        // The chest's window is open, so the level alone changes nothing yet. The zones go after
        // Take has closed it.
        Assert.Equal(2, Map.Entities.Count(IsOpeningZone));
        Host.Tap("RewardChestPopup/Body/Open");
        Host.Seconds(2);
        Host.Tap("RewardChestPopup/Body/Take");
        Host.Seconds(6);
        Assert.DoesNotContain(Map.Entities, IsOpeningZone);
    }

    [Fact]
    public void People_speak_only_when_the_fog_has_gone()
    {
        Get<PlayerController>().ProvideLevel(3);
        Host.Seconds(2);
        Story.Add("Yard", """
            "task": { "$type": "TutorialTaskConfig", "name": "ui.ok", "icon": "items/coin" },
            "activationSteps": [{ "$type": "DialogStepConfig", "dialog": "Admin/Dialogs/Test_Dialog" }]
            """);
        // Makes the quest manager look again, so that the quest just added is taken up. The
        // level-up window is still open at this point, so the dialog and the fog both become due
        // when Continue closes it.
        Get<QuestManager>().SetDirty();
        Host.Tap("Continue");
        Host.Until(() => Host.TryFind("DialogWindow") is not null);
        Assert.DoesNotContain(Map.Entities, IsOpeningZone);
    }

    [Fact]
    public void Whoever_is_gone_before_the_fog_finds_all_of_it_open()
    {
        ReachLevel3();
        // Kept in a variable because the map changes below, while this record still tells about
        // the home.
        var home = Get<LocationManager>().Get<IExpeditionModel>("M_001ML")!.Record;
        // Leaves when the first removal is recorded and the second zone may still be waiting. Both
        // must be in the record afterwards, and nothing else, so the zone for level 9 isn't swept
        // along.
        Host.Until(() => home.RemovedEntities.Any());
        _ = Get<IGameStateManager>().Enter<CoreState, DefaultTransition>(Get<LocationManager>().Get("P_001PE"));
        Host.Seconds(4);
        Assert.Equal([1, 2], home.RemovedEntities.Order());

        // Nothing of the lock stays behind.
        Host.Tap("Settings");
        Host.Seconds(1);
        Host.Press(Engine.Input.Key.Escape);
        Host.Seconds(1);
        Assert.Null(Host.TryFind("SettingsWindow"));
    }

    private static bool IsOpeningZone(Game.Expedition.Entities.IEntity entity) => entity.EntityConfig.Id is "F" or "X";

    private void ReachLevel3()
    {
        Get<PlayerController>().ProvideLevel(3);
        Host.Seconds(2);
        // The level-up window has to be closed, since the fog waits while a window is open.
        Host.Tap("Continue");
    }

    /// <summary>
    /// The level goes in twice, as the text shown to the player and as the requirement that is
    /// checked, so the two can't differ.
    /// </summary>
    private void Zone(char letter, int level) => Thing(
        letter,
        """ "isFog": true, "behaviour": { "$type": "LockedZoneBehaviour" } """,
        $$"""
        { "$type": "LockedZone", "id": 1, "description": "zone.level", "descriptionValue": "{{level}}",
          "requirements": [{ "$type": "RequirementLevelReached", "level": {{level}}, "value": true }] }
        """);
}
