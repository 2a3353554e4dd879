using System.Numerics;
using Engine.Drawing;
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
    public void Actions_work_on_the_thing_for_which_they_run()
    {
        Write("Test/Grow", """{ "$type": "DoTransformScaleExposedParameters", "parameters": { "endValue": [2, 3, 1], "duration": 0.2 } }""");
        Thing('a', Wood, """
            { "$type": "SetSpriteColor", "color": "#FF0000" },
            { "$type": "SetRendererMaterial", "material": "Grey" },
            { "$type": "DoTransformScale", "exposedParameters": "Test/Grow" },
            { "$type": "DoTransformLocalMove", "endValue": [0, 1, 0], "relative": true }
            """);
        Thing('b', Wood, """
            { "$type": "PlayEffect", "effectKey": "Explosion01" },
            { "$type": "RunAndForgetAction", "action": { "$type": "DoTransformScale", "endValue": [9, 9, 1], "duration": 1 } },
            { "$type": "Delay", "duration": 0.3 },
            { "$type": "KillObjectTweens" }
            """);
        Thing('e', Wood, """
            { "$type": "PlayEngineLegacyAnimation", "animationSpeed": 2, "animationClip": { "length": 1, "parts": { "Body": { "rotation": [[0, 0], [1, 40]] } } } }
            """);
        Thing('k', Keeper, """{ "$type": "SetSkeletonCustomMaterial", "material": "Light" }, { "$type": "Delay", "duration": 1 }, { "$type": "ResetSkeletonCustomMaterial" }""");
        Thing('f', """ "isFog": true """, """{ "$type": "SetSpriteColor", "color": "#FF0000" }""");
        Enter("wwwwwww", "wasbsZw", "wesksfw", "wwwwwww");

        var (wood, place) = (BodyOf('a'), BodyOf('a').LocalPosition);
        Run('a');
        Host.Seconds(0.3);
        Assert.Equal((new Color(1, 0, 0), Material.Grey), (SpriteOf(wood).Color, SpriteOf(wood).Material));
        Assert.Equal((new Vector3(2, 3, 1), place + Vector3.UnitY), (wood.LocalScale, wood.LocalPosition));

        Run('b');
        Host.Frames(2);
        var effect = LoadedScenes.Current.Active.Roots.Select(root => root.SceneObject.GetInChildren<EffectView>()).Single(view => view is not null)!;
        Assert.Equal(BodyOf('b').Position, effect.Transform.Position);
        Host.Seconds(0.6);
        var scale = BodyOf('b').LocalScale;
        Host.Seconds(1);
        Assert.Equal(scale, BodyOf('b').LocalScale);
        Assert.InRange(scale.X, 2, 6);

        Run('e');
        Host.Seconds(0.25);
        Assert.InRange(BodyOf('e').LocalEuler.Z, 10, 30);
        Host.Seconds(0.3);
        Assert.Equal(40, BodyOf('e').LocalEuler.Z);

        Run('f');
        Assert.All(PartsOf('f'), puff => Assert.Equal(new Color(1, 0, 0), puff.Color));

        var parts = PartsOf('k');
        Run('k');
        Assert.All(parts, part => Assert.Same(Material.Light, part.Material));
        Host.Seconds(1.1);
        Assert.All(parts, part => Assert.Null(part.Material));
    }

    private void Thing(char letter, string look, string actions) => Thing(letter, $$"""
        "behaviour": { "$type": "DummyBehaviour" }, {{look}},
        "components": [{ "$type": "TapReaction", "action": { "$type": "Sequence", "actions": [{{actions}}] } }]
        """);

    private static SpriteRenderer SpriteOf(Transform body) => body.SceneObject.Get<SpriteRenderer>()!;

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
