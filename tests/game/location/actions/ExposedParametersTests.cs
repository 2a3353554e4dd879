/*
 * Checks that actions on different objects can run from one shared parameter asset, each scaling
 * its own target.
 */
using System.Numerics;
using Engine.Scenes;
using Game.Location.Actions;

public sealed class ExposedParametersTests : PlayFixture
{
    [Fact]
    public void Several_actions_share_a_motion_from_a_config()
    {
        Write("Grow", """{ "$type": "DoTransformScaleExposedParameters", "parameters": { "endValue": [2, 3, 1], "duration": 0.5 } }""");
        var grow = LoadAnew<DoTransformScaleExposedParameters>("Grow");
        SceneObject[] things = [.. new[] { "Hut", "Door" }.Select(LoadedScenes.Current.Active.Create)];

        foreach (var thing in things)
        {
            new DoTransformScale { Target = thing.Transform, ExposedParameters = grow }.Execute(thing);
        }

        // Execute alone changes nothing yet; the motion needs frames. Half a second is about 30 of
        // them, and 32 leave a margin.
        Assert.All(things, thing => Assert.Equal(Vector3.One, thing.Transform.LocalScale));
        Frames(32);
        Assert.All(things, thing => Assert.Equal(new Vector3(2, 3, 1), thing.Transform.LocalScale));
    }
}
