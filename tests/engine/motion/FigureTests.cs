using Engine.Assets;
using Engine.Motion;

public sealed class FigureTests : LoopFixture, IDisposable
{
    private readonly SkeletonData _people;

    public FigureTests()
    {
        AssetStore.Current = AssetStore.OfProgram(typeof(SkeletonData).Assembly);
        _people = AssetStore.Current.LoadNow<SkeletonData>("figures/people")!;
    }

    public void Dispose() => AssetStore.Current = null;

    [Theory]
    [InlineData("map/characters/keeper")]
    [InlineData("map/characters/carpenter")]
    public void All_people_can_do_everything_that_people_do(string pictures)
    {
        var figure = Figure.Create("figure", pictures, _people);
        Loop.Scenes.Active.Add(figure.SceneObject);
        Assert.NotEmpty(_people.Animations);
        foreach (var (name, animation) in _people.Animations)
        {
            Assert.Equal(animation.Length, figure.SetAnimation(name, loop: true));
            Assert.Single(figure.Transform.Children, view => view.SceneObject.IsActive);
        }
    }
}
