/*
 * Gives things on a small map a tap reaction made of designer actions, starts it directly and
 * checks what it does to colours, materials, transforms, animations and light. A test first
 * registers its things with Thing, then Enter builds the map from rows of letters, and Run starts
 * the reaction of one letter. Run does not wait for the end, so where an action takes time the
 * test moves the game on through Host before it reads the result from BodyOf, PartsOf or a picture
 * of the screen.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scenes;
using Game.Effects.View;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Sorting;
using Shared.TaskUtils;
using SkiaSharp;

/// <summary>Actions that designers write for a thing need no target: they work on what is seen of it.</summary>
public sealed class ThingActionTests : MapFixture
{
    private const string Wood = """ "picture": "map/objects/driftwood" """;
    private const string Keeper = """ "figure": "map/characters/keeper", "skeleton": "figures/people" """;

    [Fact]
    public void They_change_every_part_that_is_seen()
    {
        Thing('a', Wood, """{ "$type": "SetSpriteColor", "color": "#FF0000" }, { "$type": "SetRendererMaterial", "material": "Grey" }""");
        Thing('f', """ "isFog": true """, """{ "$type": "SetSpriteColor", "color": "#FF0000" }""");
        Thing('k', Keeper, """{ "$type": "SetSkeletonCustomMaterial", "material": "Light" }, { "$type": "Delay", "duration": 1 }, { "$type": "ResetSkeletonCustomMaterial" }""");
        Enter("wwwwwww", "wasfsZw", "wsskssw", "wwwwwww");

        // No frame passes between Run and these checks, so colour and material must be set while
        // the reaction is being started.
        Run('a');
        Run('f');
        Assert.All([.. PartsOf('a'), .. PartsOf('f')], part => Assert.Equal(new Color(1, 0, 0), part.Color));
        Assert.All(PartsOf('a'), part => Assert.Same(Material.Grey, part.Material));

        Run('k');
        Assert.All(PartsOf('k'), part => Assert.Same(Material.Light, part.Material));
        // The custom material lasts as long as the Delay of one second. 1.1 seconds step just past
        // it, and null shows that the reset has taken the material away again.
        Host.Seconds(1.1);
        Assert.All(PartsOf('k'), part => Assert.Null(part.Material));
    }

    [Fact]
    public void They_move_the_thing_where_it_stands()
    {
        Write("Test/Grow", """{ "$type": "DoTransformScaleExposedParameters", "parameters": { "endValue": [9, 9, 1], "duration": 1 } }""");
        // RunAndForgetAction lets the Delay count while the growth goes on. If the sequence waited
        // for the whole growth, KillObjectTweens would come too late and the scale would reach 9.
        Thing('a', Wood, """
            { "$type": "PlayEffect", "effectKey": "Explosion01" },
            { "$type": "RunAndForgetAction", "action": { "$type": "DoTransformScale", "exposedParameters": "Test/Grow" } },
            { "$type": "Delay", "duration": 0.3 },
            { "$type": "KillObjectTweens" }
            """);
        Thing('b', Wood, """
            { "$type": "PlayEngineLegacyAnimation", "animationSpeed": 2, "animationClip": { "length": 1, "parts": { "Body": { "rotation": [[0, 0], [1, 40]] } } } }
            """);
        Thing('m', """ "model": "moth" """, """{ "$type": "PlayEngineAnimation", "stateName": "run", "instant": true }""");
        Enter("wwwwwww", "wasbsZw", "wssmssw", "wwwwwww");
        var (a, b, m) = (BodyOf('a'), BodyOf('b'), BodyOf('m'));

        Run('a');
        Host.Frames(2);
        var effect = LoadedScenes.Current.Active.Roots.Select(root => root.SceneObject.GetInChildren<EffectView>()).Single(view => view is not null);
        Assert.Equal(a.Position, effect!.Transform.Position);
        Host.Seconds(0.5);
        var scale = a.LocalScale;
        // An even growth from 1 to 9 that is stopped after 0.3 of its one second stands near 1 + 8
        // * 0.3 = 3.4; the range leaves room for another curve. The same scale a second later
        // proves that the growth was stopped.
        Assert.InRange(scale.X, 2, 6);
        Host.Seconds(1);
        Assert.Equal(scale, a.LocalScale);

        Run('b');
        // At speed 2 the clip of one second takes half a second. After 0.25 seconds an even turn
        // is near 20 of its 40 degrees; after 0.55 it is over and the last key must hold.
        Host.Seconds(0.25);
        Assert.InRange(b.LocalEuler.Z, 10, 30);
        Host.Seconds(0.3);
        Assert.Equal(40, b.LocalEuler.Z);

        Run('m');
        Host.Frames(2);
        Assert.Equal("run", m.SceneObject.GetInChildren<Animator>()!.Current().Name);
    }

    [Fact]
    public void A_first_light_shows_what_hides_the_lamp_but_not_the_house_before_that()
    {
        Thing('L', """ "picture": "map/objects/lamp_tree_2", "size": [2, 2] """, """{ "$type": "FirstLight" }""");
        Thing('b', """ "picture": "map/objects/order_board" """, "");
        Thing('H', """ "picture": "map/objects/stilt_hut_2", "size": [2, 2] """, "");
        Enter("sssssss", "sssssss", "ssssLss", "ssssbss", "sssssss", "sssssss", "sHsssss", "Zssssss");

        Run('L');
        Host.Seconds(2.5);
        var night = SeeBoardAndHouse();

        // Who walks away is seen until they have left the lamp's picture, and doesn't flicker with each step at its rim.
        var (lamp, board) = (BoundsOf('L'), BoundsOf('b'));
        // Moves the board's left edge to 5% of the lamp's width inside the lamp's right edge, so
        // the two pictures only just overlap.
        var toRim = new Vector3(lamp.Max.X - (lamp.Size.X * 0.05f) - board.Min.X, 0, 0);
        Find('b').SceneObject.Transform.Position += toRim;
        Host.Frames(2);
        Assert.Equal(night.Board, SeeBoardAndHouse().Board);
        Find('b').SceneObject.Transform.Position -= toRim;

        Host.Seconds(5);
        var day = SeeBoardAndHouse();
        Assert.Equal(day.Board, night.Board);
        Assert.NotEqual(day.House, night.House);
    }

    /// <summary>
    /// The look is a list of JSON members without braces, and the actions may be empty. The call
    /// inside has only two arguments, so it goes to the inherited Thing and not back to this one.
    /// </summary>
    private void Thing(char letter, string look, string actions) => Thing(letter, $$"""
        "behaviour": { "$type": "DummyBehaviour" }, {{look}},
        "components": [{ "$type": "TapReaction", "action": { "$type": "Sequence", "actions": [{{actions}}] } }]
        """);

    private Transform BodyOf(char letter) => Find(letter).SceneObject.Transform.Find("Body")!;

    private List<SpriteRenderer> PartsOf(char letter)
    {
        var parts = new List<SpriteRenderer>();
        BodyOf(letter).SceneObject.GetAllInChildren(parts, includeInactive: true);
        // Assert.All passes on an empty list, so a thing without parts would make the checks above
        // meaningless.
        Assert.NotEmpty(parts);
        return parts;
    }

    private Bounds BoundsOf(char letter) => Find(letter).SceneObject.Get<SortingTarget>()!.Renderer!.WorldBounds;

    /// <summary>
    /// Reads one pixel for each of the two things from a fresh picture. The colours are plain
    /// values, so they outlive the bitmap that is disposed on return.
    /// </summary>
    private (SKColor Board, SKColor House) SeeBoardAndHouse()
    {
        using var picture = Snapshot.Take();
        using var pixels = SKBitmap.FromImage(picture);
        return (At('b'), At('H'));

        SKColor At(char letter)
        {
            // The point lies 1.5 units above the foot and follows the body, so the board is still
            // measured on itself after it has been moved.
            var foot = BodyOf(letter).Position;
            var pixel = Camera.Main!.WorldToScreen(new Vector2(foot.X, foot.Y + 1.5f));
            return pixels.GetPixel((int)pixel.X, (int)pixel.Y);
        }
    }

    private void Run(char letter)
    {
        var thing = Find(letter);
        Assert.True(thing.TryGetProperty<TapReaction>(out var reaction));
        // The task is not awaited: whatever comes after a Delay happens only while the test
        // advances Host.
        reaction.Execute(thing.SceneObject).SafeForget();
    }
}
