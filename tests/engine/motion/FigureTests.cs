/*
 * Plays each animation of the shared people skeleton on figures with different pictures, and
 * checks its length and that exactly one view shows.
 */
using Engine.Assets;
using Engine.Motion;

public class FigureTests : LoopFixture
{
    [Theory]
    [InlineData("map/characters/keeper")]
    [InlineData("map/characters/carpenter")]
    public void All_people_can_do_everything_that_people_do(string pictures)
    {
        var people = AssetStore.Current.LoadNow<SkeletonData>("figures/people")!;
        var figure = Figure.Create("figure", pictures, people);
        Loop.Scenes.Active.Add(figure.SceneObject);
        // Without this, an empty set would pass, as the loop would check nothing.
        Assert.NotEmpty(people.Animations);
        foreach (var (name, animation) in people.Animations)
        {
            Assert.Equal(animation.Length, figure.SetAnimation(name, loop: true));
            Assert.Single(figure.Transform.Children, view => view.SceneObject.IsActive);
        }
    }
}
