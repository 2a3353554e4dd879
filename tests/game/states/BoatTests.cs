/*
 * Taps the boats at three places and checks that each refuses until its condition is met: an
 * activated quest, a lit lamp tree or a tutorial mark. The tests set that condition directly in
 * the profile or on the entity instead of playing up to it, then tap again. Find looks a boat up
 * by its blueprint on the current map, and Tap sends the event that a touch would cause.
 */
using Core.Events;
using Core.GameState;
using Core.UI.StateView;
using Core.PlayerProfile;
using Driver;
using Engine.Assets;
using Game.Core;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Location;
using Game.Quests;
using Game.TamselECS;
using Game.Tutorial;
using Game.UI.Transition;
using Shared.TaskUtils;

/// <summary>The boats that lie at the islands, for whoever taps them.</summary>
public sealed class BoatTests : LocationFixture
{
    [Fact]
    public void Ove_takes_the_player_home_once_he_has_asked_them_in()
    {
        using var game = Play();
        Tap(game, "P_001PE_Boat");
        Assert.True(game.Shows("Not yet. Something else comes first."));

        var invitation = AssetStore.Current.LoadNow<QuestConfig>("Expeditions/P_001PE/Quests/P_001PE_Quest012")!;
        // Activating the quest is enough; it needn't be completed.
        Get<IQuestProvider>().Profile.Get(invitation.Reference).Status = QuestStatus.Activated;
        Tap(game, "P_001PE_Boat");
        Arrive(game, "MetaState");
    }

    [Fact]
    public void The_ferry_sails_with_its_lantern_lit_as_soon_as_the_marsh_is()
    {
        using var game = Play();
        Get<IGameStateManager>().Enter<CoreState, DefaultTransition>(Get<LocationManager>().Get("P_002MM")).SafeForget();
        // Entering the state isn't awaited, so the map may not be there yet, and Tap needs the
        // entity to exist.
        game.Until(() => Find("P_002MM_Ferry") is not null);
        game.Seconds(2);
        Tap(game, "P_002MM_Ferry");
        Assert.True(game.Shows("No ferry in the dark."));
        Assert.NotEqual("Open", Find("P_002MM_Ferry")!.SceneObject.Get<StateViewContainer>()!.State);

        // Marks the interaction with the first lamp tree as verified, which replaces it with the
        // second one.
        Get<IEcsController>().GetEntity(Find("P_002MM_LampTree_01")!.InstanceId).Add<InteractionVerified>();
        game.Until(() => Find("P_002MM_LampTree_02") is not null);
        Assert.Equal("Open", Find("P_002MM_Ferry")!.SceneObject.Get<StateViewContainer>()!.State);
        // The ferry's state is Open at once, but the tap is tried only after these seconds.
        game.Seconds(7);
        Tap(game, "P_002MM_Ferry");
        game.Until(() => game.TryFind("MapSelectionWindow") is not null);
    }

    [Fact]
    public void The_one_at_home_takes_the_player_wherever_there_is_a_way()
    {
        using var game = Play();
        // The game starts away from home, so the player has to travel before this boat can be
        // found.
        game.Tap("Travel");
        Arrive(game, "MetaState");
        Tap(game, "M_001ML_Boat");
        Assert.True(game.Shows("Not yet. Something else comes first."));

        Get<IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.M001MLQuest07Map);
        Tap(game, "M_001ML_Boat");
        game.Until(() => game.TryFind("MapSelectionWindow") is not null);
    }

    /// <summary>
    /// Gives null while there is no expedition, model or map, which lets Until poll it during
    /// loading. Of several entities with the same blueprint it gives the first.
    /// </summary>
    private static IEntity? Find(string blueprint) =>
        Get<IExpeditionContext>().Model?.Map?.Entities.FirstOrDefault(thing => thing.EntityConfig.AssetName == blueprint);

    private static void Tap(HeadlessHost game, string blueprint)
    {
        Get<EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, Find(blueprint)!));
        // Gives the game time to react, so that a message can be checked right after the tap.
        game.Seconds(0.5);
    }
}
