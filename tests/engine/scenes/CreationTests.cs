/// <summary>
/// Checks that a component which destroys its own object in OnCreate is never enabled, updated or
/// disabled afterwards.
/// </summary>
public class CreationTests : LoopFixture
{
    [Fact]
    public void A_component_that_destroys_its_object_while_it_is_created_never_runs()
    {
        var item = Loop.Scenes.Active.Create("item");

        var component = item.Add<ShortLived>();
        Frames(2);

        Assert.True(item.IsDestroyed);
        // The three later steps share one counter, so 0 rules out all of them.
        Assert.Equal(0, component.Calls);
    }

    private sealed class ShortLived : Component, IUpdate
    {
        public int Calls { get; private set; }

        public void Update() => Calls++;

        protected override void OnCreate() => SceneObject.Destroy();

        protected override void OnEnable() => Calls++;

        protected override void OnDisable() => Calls++;
    }
}
