/*
 * Writes a small island with a few objects, runs the content check over it and compares the faults
 * found with the expected texts. The land is columns 1 to 4 in rows 1 and 2, with water around it,
 * and a safe zone numbered 1 stands at (1, 1). Each theory row gives the objects and one fragment
 * for each fault, in order; a row without fragments must yield no fault.
 */
using Engine.Assets;

/// <summary>The content check names what a player would stumble over on a map.</summary>
public sealed class IslandRuleTests : PlayFixture
{
    /// <summary>
    /// Shuts in (4, 1): the walls take (3, 1) and (4, 2), and water lies at (5, 1) and (4, 0).
    /// </summary>
    private const string Wall = """{ "InstanceId": 20, "Asset": "Wall", "Position": "3;1" }, { "InstanceId": 21, "Asset": "Wall", "Position": "4;2" }""";

    /// <summary>
    /// One mistake may yield two faults: Work at (0, 0) stands in water and also can't be reached.
    /// The boat floats, so for it water is right and land is wrong.
    /// </summary>
    [Theory]
    [InlineData("""{ "InstanceId": 2, "Asset": "Work", "Position": "4;1" }, { "InstanceId": 3, "Asset": "Work", "Position": "3;1" }""")]
    [InlineData("""{ "InstanceId": 1, "Asset": "Work", "Position": "4;1" }""", "have the number 1")]
    [InlineData("""{ "InstanceId": 500000, "Asset": "Work", "Position": "4;1" }""", "is no number")]
    [InlineData("""{ "InstanceId": 2, "Asset": "Nothing", "Position": "4;1" }""", "no view 'Nothing'")]
    [InlineData("""{ "InstanceId": 2, "Asset": "Work", "Position": "0;0" }""", "can't stand on (0, 0)", "nobody gets to")]
    [InlineData("""{ "InstanceId": 2, "Asset": "Boat", "Position": "0;0" }""")]
    [InlineData("""{ "InstanceId": 2, "Asset": "Boat", "Position": "2;1" }""", "can't stand on (2, 1)")]
    [InlineData("""{ "InstanceId": 2, "Asset": "Wall", "Position": "4;1" }, { "InstanceId": 3, "Asset": "Work", "Position": "4;1" }""", "both stand on (4, 1)")]
    [InlineData($$"""{ "InstanceId": 2, "Asset": "Work", "Position": "4;1" }, {{Wall}}""", "nobody gets to")]
    public void It_names_what_stands_wrong(string objects, params string[] expected) => Check(objects, layer: "", expected);

    /// <summary>
    /// Column 3 is closed in both land rows, which cuts the island in two. (2, 1) lies on the
    /// zone's side, (3, 1) on the closed land itself and (4, 1) beyond it.
    /// </summary>
    [Theory]
    [InlineData("2;1")]
    [InlineData("3;1", "can't stand on (3, 1)")]
    [InlineData("4;1", "nobody gets to")]
    public void Closed_land_is_a_wall(string place, params string[] expected) =>
        Check($$"""{ "InstanceId": 2, "Asset": "Work", "Position": "{{place}}" }""", """ "......", "...x..", "...x..", "......" """, expected);

    private void Check(string objects, string layer, string[] expected)
    {
        Write("Kind", """{ "$type": "EntityConfig" }""");
        Write("Zone", """{ "$type": "EntityView", "entityConfig": "Kind", "behaviour": { "$type": "SafeZone" } }""");
        Write("Wall", """{ "$type": "EntityView", "entityConfig": "Kind", "behaviour": { "$type": "DummyBehaviour" } }""");
        Write("Boat", """{ "$type": "EntityView", "entityConfig": "Kind", "floats": true, "picture": "map/objects/bush", "behaviour": { "$type": "DummyBehaviour" } }""");
        // Carries NavigationRequirement, and the rows expect "nobody gets to" only for this kind.
        Write("Work", """{ "$type": "EntityView", "entityConfig": "Kind", "behaviour": { "$type": "Obstacle" }, "components": [{ "$type": "NavigationRequirement" }] }""");
        // The text begins with its own comma, so it can follow the ground directly and leaves
        // valid JSON when there is no layer.
        var layers = layer.Length > 0 ? $$""", "layers": [{ "flags": "MovementRestricted", "cells": [{{layer}}] }]""" : "";
        Write("Map", $$"""{ "$type": "IslandView", "ground": ["wwwwww", "wssssw", "wssssw", "wwwwww"]{{layers}} }""");
        // The zone comes first with the number 1, so an object given that number collides with it.
        Write("Content", $$"""{ "_entities": [{ "InstanceId": 1, "Asset": "Zone", "Position": "1;1" }, {{objects}}] }""");
        Write("Place", """{ "$type": "MergeExpeditionAssetsConfig", "locationView": "Map", "content": "Content" }""");

        // The check makes faults of all errors, also of those that come from the content that isn't here.
        ExpectError("");
        var faults = ContentCheck.Run(Open).Where(fault => fault.StartsWith("Assets/GameAssets/Place")).ToArray();
        // The counts are compared first because Zip stops at the shorter list and would hide a
        // missing or extra fault.
        Assert.Equal(expected.Length, faults.Length);
        Assert.All(expected.Zip(faults), pair => Assert.Contains(pair.First, pair.Second));
    }

    /// <summary>
    /// Adds the picture names to the opened store, so that the check can look up pictures such as
    /// the boat's.
    /// </summary>
    private AssetStore Open()
    {
        OpenContent();
        AssetStore.Current.AddKind("pictures", Engine.Drawing.PictureStore.Names, Engine.Drawing.PictureStore.Find);
        return AssetStore.Current;
    }
}
