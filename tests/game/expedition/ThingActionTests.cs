using Engine.Drawing;
using Engine.Motion;
using Engine.Scenes;
using Game.Effects.View;
using Game.Expedition.Entities.EntityComponents;
using Shared.TaskUtils;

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

        Run('a');
        Run('f');
        Assert.All([.. PartsOf('a'), .. PartsOf('f')], part => Assert.Equal(new Color(1, 0, 0), part.Color));
        Assert.All(PartsOf('a'), part => Assert.Same(Material.Grey, part.Material));

        Run('k');
        Assert.All(PartsOf('k'), part => Assert.Same(Material.Light, part.Material));
        Host.Seconds(1.1);
        Assert.All(PartsOf('k'), part => Assert.Null(part.Material));
    }

    [Fact]
    public void They_move_the_thing_where_it_stands()
    {
        Write("Test/Grow", """{ "$type": "DoTransformScaleExposedParameters", "parameters": { "endValue": [9, 9, 1], "duration": 1 } }""");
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
        Assert.InRange(scale.X, 2, 6);
        Host.Seconds(1);
        Assert.Equal(scale, a.LocalScale);

        Run('b');
        Host.Seconds(0.25);
        Assert.InRange(b.LocalEuler.Z, 10, 30);
        Host.Seconds(0.3);
        Assert.Equal(40, b.LocalEuler.Z);

        Run('m');
        Host.Frames(2);
        Assert.Equal("run", m.SceneObject.GetInChildren<Animator>()!.Current().Name);
    }

    private void Thing(char letter, string look, string actions) => Thing(letter, $$"""
        "behaviour": { "$type": "DummyBehaviour" }, {{look}},
        "components": [{ "$type": "TapReaction", "action": { "$type": "Sequence", "actions": [{{actions}}] } }]
        """);

    private Transform BodyOf(char letter) => Find(letter).SceneObject.Transform.Find("Body")!;

    private List<SpriteRenderer> PartsOf(char letter)
    {
        var parts = new List<SpriteRenderer>();
        BodyOf(letter).SceneObject.GetAllInChildren(parts, includeInactive: true);
        Assert.NotEmpty(parts);
        return parts;
    }

    private void Run(char letter)
    {
        var thing = Find(letter);
        Assert.True(thing.TryGetProperty<TapReaction>(out var reaction));
        reaction.Execute(thing.SceneObject).SafeForget();
    }
}
