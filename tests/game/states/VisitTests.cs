/*
 * Plays leaving and re-entering a small map, with objects, assets or saved records broken on
 * purpose. The tests lay out a board with Enter, change Record or the asset store, then travel or
 * restart and compare the board that Look returns. Travel taps one button for both directions and
 * waits until the MState tag names the expected state.
 */
using System.Runtime.CompilerServices;
using Engine.Assets;
using Engine.Files;
using Engine.Flows;
using Engine.Platform;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Sorting;

/// <summary>The player comes and goes, and things go wrong on the way.</summary>
public sealed class VisitTests : MapFixture
{
    /// <summary>
    /// Rows are listed from the top, while the y of a position counts from the bottom: (1, 2) is
    /// the second character of the second row.
    /// </summary>
    private static readonly string[] s_island = ["wwwwwww", "wsdsgsw", "wsZsdsw", "wwwwwww"];

    [Fact]
    public void An_object_that_cannot_be_made_is_left_out_and_what_is_saved_of_it_stays()
    {
        // Two different failures follow: this view exists but its behaviour throws, while no view
        // named Lost is set up here.
        Thing('B', """ "behaviour": { "$type": "Broken" } """);
        Enter(s_island);
        var record = Record;
        int[] lost = [500000, 500001];
        record.AddAddedEntities(new EntityRecord(500000, "Test/Views/Lost", new(1, 1)));
        record.AddAddedEntities(new EntityRecord(500001, "Test/Views/B", new(1, 1)));
        record.AddAddedEntities(new EntityRecord(500002, "Test/Views/d", new(1, 2)));
        foreach (var id in lost)
        {
            record.AddMovedEntities(id, new(4, 2));
        }

        Host.ExpectError("Test/Views/");
        Travel("MetaState");
        Travel("CoreState");
        // Entity 500002 did appear, at (1, 2), where "wsdsgsw" became "wddsgsw". The two lost ones
        // at (1, 1) left the third row as it was.
        Assert.Equal(["wwwwwww", "wddsgsw", "wsZsdsw", "wwwwwww"], Look());
        Assert.True(Map.IsReady);
        // Intersect keeps the order of the record's keys and drops others such as 500002, so both
        // lost ids must still be there.
        Assert.Equal(lost, record.AddedEntities.Keys.Intersect(lost));
        Assert.Equal(lost, record.MovedEntities.Keys.Intersect(lost));
    }

    [Fact]
    public void What_is_remembered_of_objects_that_are_gone_does_not_wait_for_the_next_one_of_their_number()
    {
        Enter(s_island);
        Record.AddRemovedEntities(1);
        // Number 1 is recorded as removed, 2 still stands on the board, and 500000 was never made.
        // Records of 2 alone may survive the restart.
        foreach (var id in new[] { 1, 2, 500000 })
        {
            Record.AddMovedEntities(id, new(4, 2));
            Record.AddLockedEntities(id);
            Record.GetEntityInteractionRecord(id).AddItem(new(""));
        }

        Restart();
        Assert.Equal([2], Record.MovedEntities.Keys);
        Assert.Equal([2], Record.LockedEntities);
        Assert.Empty(Record.EntityInteractions.Keys.Except([2]));
        // This is the number the next new entity gets, so a leftover record under it would be
        // applied to a stranger.
        Assert.Equal(500000, Map.GetInstanceIdForNewEntity());
    }

    [Fact]
    public void Who_finds_a_place_broken_half_way_in_is_led_back_and_can_travel_again()
    {
        Enter(s_island);
        var folder = Directory.CreateTempSubdirectory("broken-test-").FullName;
        SafeFile.Write(
            Path.Combine(folder, "Broken.json"),
            """{ "$type": "MergeExpeditionAssetsConfig", "locationView": "Test/Map", "content": "Nothing" }""");
        SafeFile.Write(Path.Combine(folder, "Nothing.json"), "null");
        AssetStore.Current.AddFolder(folder);
        var home = AssetStore.Current.Catalogue.Find("Locations/M_001ML_Assets")!.Guid;
        var transform = AssetStore.Current.AddressTransform!;
        // Just the home's address is redirected to the broken config; others still pass through
        // the former transform.
        AssetStore.Current.AddressTransform = address => address == home ? "Broken" : transform(address);

        Host.ExpectError("Cannot deserialize map M_001ML");
        Host.Tap("Travel");
        Host.Until(() => Host.Services.Question is not null);
        Assert.Equal(SortingSystem.SortingState.Normal, SortingSystem.Instance!.State);
        Host.Services.Answer(0);
        Host.Until(() => Host.TryFind("Travel") is not null);
        Host.Seconds(2);
        Assert.Equal(s_island, Look());

        // With the former transform back, the same trip has to succeed, which shows that the
        // failed one left nothing blocked.
        AssetStore.Current.AddressTransform = transform;
        Travel("MetaState");
        Assert.Equal(s_island, Look());
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Nothing_is_left_of_a_visit_although_work_goes_on_there()
    {
        var map = StartWork();
        Travel("MetaState");
        Travel("CoreState");
        // Objects with finalizers outlive the first collection, so a second one follows once the
        // finalizers have run.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(map.IsAlive);
    }

    // On its own, since a method of a debug build keeps alive whatever it has touched.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference StartWork()
    {
        // The work takes 600 seconds, far longer than the test plays, so it is still going on when
        // the map is left.
        Thing(
            'D',
            """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """,
            """{ "$type": "InteractionReward", "loot": ["1 Coin"] }, { "$type": "InteractionTime", "duration": 600 }""");
        Enter("wwwwwww", "wsZsDsw", "wwwwwww");
        for (var i = 0; i < 2; i++)
        {
            Tap(4, 1);
            Host.Seconds(0.5);
        }

        // Proves that work has begun; without it the test could pass on an idle map.
        Assert.NotNull(Host.TryFind("EntityProcessInlay"));
        return new WeakReference(Map);
    }

    private void Travel(string state)
    {
        Host.Tap("Travel");
        Host.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == state);
        Host.Seconds(1);
    }

    public sealed class Broken : EntityBehaviour
    {
        /// <summary>
        /// Throws at the call itself, before there is a Flow that could carry the failure.
        /// </summary>
        protected override Flow OnInitializeAsync(CancellationToken token) => throw new InvalidOperationException("It is broken.");
    }
}
