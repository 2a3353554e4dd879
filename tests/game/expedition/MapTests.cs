/*
 * Checks on small drawn islands how the map opens and closes cells, places things, numbers them
 * and goes on from what was saved. Enter writes blueprints, views and layers to the disk and
 * starts the game, so Thing, Layers and Write have to come before it. The tests then change the
 * Map, which is the running island, or the Record, which is what the next start builds upon.
 * Restart in between shows what was kept, and IsFree reads the flags of a cell.
 */
using System.Numerics;
using Game.Expedition.Entities;
using Game.Expedition.Maps;
using Game.Expedition.Navigation;
using Game.Expedition.Sorting;
using Game.Location;
using Game.Location.CameraControl;

public sealed class MapTests : MapFixture
{
    /// <summary>
    /// Numbers follow the order of reading: the tree at (2, 2) is 1, Z is 2 and the tree at (4, 1)
    /// is 3. The removal is told to the map and to the record separately, while the move is only
    /// told to the map and must still survive the restart.
    /// </summary>
    [Fact]
    public void What_the_player_removes_and_moves_is_so_after_the_next_start()
    {
        Enter(
            "wwwwwww",
            "wsdsgsw",
            "wsZsdsw",
            "wwwwwww");
        Map.RemoveEntity(At(2, 2)!);
        Record.AddRemovedEntities(1);
        Map.MoveEntity(At(4, 1)!, new(1, 1), setWorldPosition: true, lazy: false);
        string[] changed = ["wwwwwww", "wsssgsw", "wdZsssw", "wwwwwww"];
        Assert.Equal(changed, Look());
        Restart();
        Assert.Equal(changed, Look());
    }

    /// <summary>
    /// The wall starts at (2, 2), is pushed onto the water at (4, 2), comes back and is removed, so
    /// its cell opens, closes and opens again. Water has to stay closed after the wall has left it.
    /// </summary>
    [Fact]
    public void Ground_is_free_again_when_nothing_that_closes_it_is_left()
    {
        Thing('W', """ "behaviour": { "$type": "DummyBehaviour" } """);
        Enter("wwwww", "wsssw", "wsWsw", "wZssw", "wwwww");
        var wall = At(2, 2)!;
        Map.SetPosition(wall, new(4, 2), updateWorldPosition: true);
        Assert.True(IsFree(2, 2));
        Map.SetPosition(wall, new(2, 2), updateWorldPosition: true);
        Assert.False(IsFree(2, 2));
        Map.RemoveEntity(wall);
        Assert.True(IsFree(2, 2));

        // Water was closed before anything stood on it.
        Assert.False(IsFree(4, 2));
    }

    /// <summary>
    /// The layer's rows are read like the island's, with the first one furthest back, so the x in
    /// the third of four rows closes (2, 1).
    /// </summary>
    [Fact]
    public void Land_that_a_layer_closes_stays_closed_and_free_of_things()
    {
        Layers = """{ "flags": "MovementRestricted", "picture": "map/ground/decal_pebbles", "cells": [".....", ".....", "..x..", "....."] }""";
        Enter("wwwww", "wsssw", "wZssw", "wwwww");
        Assert.False(IsFree(2, 1));
        // From (1, 1) the closed cell itself is no goal, but (3, 1) is, by way of the row behind.
        Assert.Equal([false, true], new AxialPosition[] { new(2, 1), new(3, 1) }.Select(cell => Get<NavigationManager>().IsPathExist(new AxialPosition(1, 1), cell)));

        // The crate exists only in the record until the restart puts it on the map.
        Record.AddAddedEntities(new(500000, "Test/Views/d", new(3, 1)));
        Restart();
        var crate = At(3, 1)!;
        // The wanted cell is closed by the layer, so the search has to give the free one behind
        // it.
        Assert.True(Map.TryFindFreePosition(crate, new(2, 1), out var free));
        Assert.Equal(new(2, 2), free);

        // What stands there and goes again neither opens the cell nor takes the layer's picture along.
        Map.SetPosition(crate, new(2, 1), updateWorldPosition: true);
        Map.SetPosition(crate, new(3, 2), updateWorldPosition: true);
        Assert.False(IsFree(2, 1));
        Assert.Equal([new(2, 1)], Map.Layers[0].AxialPositions);
    }

    /// <summary>
    /// The last row of the passability map is the nearest one and x lets people through. Read from
    /// y 1 to 3, "xx", ".." and "x." give true true, false false, true false. Tags of the blueprint
    /// come before those of the view.
    /// </summary>
    [Fact]
    public void A_view_says_what_follows_from_its_size_or_its_own_way()
    {
        Thing('A', """
            "behaviour": { "$type": "DummyBehaviour" }, "picture": "map/objects/gate_locked_x", "size": [2, 3],
            "passabilityMap": ["x.", "..", "xx"], "pivots": { "Timer": [0, 3], "VfxTarget": [1, 0] },
            "tags": ["Arch"], "sortingLine": [[-1, 0.5], [1, 0.5]]
            """, tags: "\"Stone\"");
        Enter("wwwwww", "wssssw", "wssssw", "wAsssw", "wwwwww");

        var arch = Find('A');
        Assert.Equal(["Stone", "Arch"], arch.Tags);
        Assert.Equal([true, true, false, false, true, false], from y in Enumerable.Range(1, 3) from x in Enumerable.Range(1, 2) select IsFree(x, y));

        // Pivots and the sorting line count from the middle of the 2 by 3 cells, not from the
        // lowest corner at (1, 1). Both ends of the line are 0.5 high, and so is its centre.
        var middle = Map.GetWorldPosition(new(1, 1)) + new Vector3(-0.64f, 1.6f, 0);
        Assert.Equal(3, arch.GetPivot(PivotType.Timer).WorldPosition.Y - middle.Y, 3);
        Assert.Equal(1, arch.GetPivot(PivotType.VfxTarget).WorldPosition.X - middle.X, 3);
        Assert.Equal(0.5f, arch.SceneObject.Get<SortingTarget>()!.SortingLineCenterHeight - middle.Y, 3);
    }

    /// <summary>
    /// The asset written before the start limits the zoom to 7 on the island only; at home the
    /// limit has to be 13 again, so the setting must not outlive the journey.
    /// </summary>
    [Fact]
    public void Islands_may_have_a_camera_of_their_own_and_home_keeps_the_common_one()
    {
        Write("Core/Configs/CameraSettings", """{ "$type": "CameraSettings", "zoomMaxOrthographicSize": 7 }""");
        Enter("wwwww", "wZssw", "wwwww");
        Assert.Equal(7, Get<CameraController>().ZoomMaxOrthographicSize);
        GoHome();
        Assert.Equal(13, Get<CameraController>().ZoomMaxOrthographicSize);
    }

    /// <summary>
    /// Numbers for new things begin at 500000, far from the small ones of the drawing. With 500007
    /// in the record, the next start has to go on at 500008, or two things would share a number.
    /// Adding a thing that is already on the map throws.
    /// </summary>
    [Fact]
    public void New_things_get_numbers_that_nothing_ever_had()
    {
        Enter("wwwww", "wdsdw", "wZssw", "wwwww");
        Assert.Equal([500000, 500001], [Map.GetInstanceIdForNewEntity(), Map.GetInstanceIdForNewEntity()]);
        Record.AddAddedEntities(new(500007, "Test/Views/d", new(2, 1)));
        Restart();
        Assert.Equal(500008, Map.GetInstanceIdForNewEntity());
        Assert.Equal(500007, At(2, 1)!.InstanceId);
        Assert.Throws<InvalidOperationException>(() => Map.AddEntity(At(2, 1)!));
    }

    /// <summary>
    /// From (4, 1) the safe place at (5, 1) is one cell away and that at (1, 1) three, so the first
    /// is taken, and the record learns of it too. From the water at (0, 0) the thing comes to (1,
    /// 1), which is asserted without letting a frame pass.
    /// </summary>
    [Fact]
    public void Whoever_got_stuck_is_taken_to_the_nearest_safe_place_or_out_of_the_wall()
    {
        Enter("wwwwwww", "wZsdsZw", "wwwwwww");
        var thing = At(3, 1)!;
        Map.SetPosition(thing, new(4, 1), updateWorldPosition: true);
        Assert.True(Map.TeleportToValidPosition(thing, null));
        Assert.Equal(new(5, 1), thing.AxialPosition);
        Assert.Equal(new(5, 1), Record.MovedEntities[thing.InstanceId]);

        Map.SetPosition(thing, new(0, 0), updateWorldPosition: true);
        Map.CheckIfEntityBlockedAndTeleportAsync(thing);
        Assert.Equal(new(1, 1), thing.AxialPosition);
    }

    /// <summary>
    /// A cell that the map doesn't know counts as not free. Only the restriction is looked at, so a
    /// cloud or a reservation alone leaves a cell free here.
    /// </summary>
    private bool IsFree(int x, int y) => Map.TryGetTileFlags(new(x, y), out var flags) && !flags.HasFlag(TileFlags.MovementRestricted);
}
