using Core.UI.Components;
using Engine.Scenes;

public sealed class AnchorTests : GameFixture
{
    private const string Button = "MergeButtonCenter";

    public override void Dispose()
    {
        new AnchorManager().Clear();
        base.Dispose();
    }

    [Fact]
    public void The_anchor_that_came_last_counts_until_it_leaves()
    {
        var (a, b) = (Make("a"), Make("b"));
        Assert.Same(b, AnchorManager.GetAnchor(Button));

        a.IsEnabled = false;
        a.IsEnabled = true;
        Assert.Same(a, AnchorManager.GetAnchor(Button));

        a.IsEnabled = false;
        Assert.Same(b, AnchorManager.GetAnchor(Button));

        b.SceneObject.Destroy();
        Assert.False(AnchorManager.HasAnchor(Button));
    }

    [Fact]
    public void A_renamed_anchor_is_found_by_its_new_name_only()
    {
        var anchor = Make("a");

        anchor.SetId("Other");
        Assert.Equal((null, anchor), (AnchorManager.GetAnchor(Button), AnchorManager.GetAnchor("Other")));

        anchor.SceneObject.SetActive(false);
        anchor.SetId(Button);
        Assert.False(AnchorManager.HasAnchor(Button));
        anchor.SceneObject.SetActive(true);
        Assert.True(AnchorManager.TryGetAnchor<Anchor>(Button, out var found));
        Assert.Same(anchor, found);
    }

    [Fact]
    public void The_end_of_a_state_forgets_all_anchors_and_they_can_register_anew()
    {
        var anchor = Make("a");

        new AnchorManager().Clear();
        Assert.False(AnchorManager.HasAnchor(Button));

        anchor.Register();
        Assert.Same(anchor, AnchorManager.GetAnchor(Button));
        Assert.Empty(Log);
    }

    [Fact]
    public void An_anchor_without_a_name_is_reported_and_a_stolen_place_given_up()
    {
        AnchorManager.Register(new PlainAnchor(""));
        Assert.Null(AnchorManager.GetAnchor(""));

        var (owner, thief) = (new PlainAnchor("x"), new PlainAnchor("x"));
        AnchorManager.Register(thief);
        AnchorManager.Register(owner);
        thief.Node = owner.Node;
        AnchorManager.Unregister(thief);

        Assert.False(AnchorManager.HasAnchor("x"));
        Assert.Equal(["Anchor Unknown has invalid id!", "Invalid node of anchor Unknown (x)!"], Errors);
    }

    private static Anchor Make(string name)
    {
        var anchor = LoadedScenes.Current.Active.Create(name).Add<Anchor>();
        anchor.SetId(Button);
        return anchor;
    }

    private sealed class PlainAnchor(string id) : IAnchor
    {
        public string Id => id;

        public object? Node { get; set; }

        public System.Numerics.Vector3 GetPosition() => default;
    }
}
