/*
 * Checks that a pivot keeps an offset from its object, follows it, and reports no position once
 * the object is destroyed.
 */
using System.Numerics;
using Engine.Scenes;
using Game.Location;

public sealed class PivotTests : GameFixture
{
    [Fact]
    public void A_pivot_moves_with_its_object_and_is_nowhere_without_it()
    {
        var tree = new SceneObject("Tree");
        LoadedScenes.Current.Active.Add(tree);
        tree.Transform.Position = new Vector3(5, 5, 0);
        var top = new Pivot(PivotType.Top, tree.Transform, new Vector3(0, 1, 0));
        Assert.Equal((new Vector3(5, 6, 0), true), (top.WorldPosition, top.IsActive));

        // Setting the world position rewrites the offset: 8 - 5 = 3, so with the object at zero
        // the pivot stands at 3.
        top.WorldPosition = new Vector3(5, 8, 0);
        tree.Transform.Position = Vector3.Zero;
        Assert.Equal(new Vector3(0, 3, 0), top.WorldPosition);

        tree.Destroy();
        Assert.False(top.TryGetWorldPosition(out _));
        Assert.Equal((Vector3.Zero, false), (top.WorldPosition, top.IsActive));
    }
}
