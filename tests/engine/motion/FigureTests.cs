using Engine.Assets;
using Engine.Drawing;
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

    [Fact]
    public void Tmp()
    {
        Stage.Current = new Stage();
        Screen.Resize(1600, 1000);
        var camera = Loop.Scenes.Active.Create("Camera").Add<Camera>();
        camera.Size = 5;
        camera.Background = Color.Parse("A6CF5F");
        var row = 0;
        foreach (var who in new[] { "keeper", "carpenter" })
        {
            foreach (var view in new[] { "down", "up" })
            {
                for (var i = 0; i < 9; i++)
                {
                    var figure = Figure.Create("figure", "map/characters/" + who, _people);
                    figure.Transform.LocalPosition = new System.Numerics.Vector3(-7.2f + (i * 1.8f), 2.9f - (row * 2.4f), 0);
                    Loop.Scenes.Active.Add(figure.SceneObject);
                    figure.FlipX = i == 8;
                    figure.SetAnimation((i == 8 ? "idle_" : "walk_") + view, true);
                    figure.TrackTime = i * 0.1f;
                    figure.Evaluate();
                }

                row++;
            }
        }

        Snapshot.Save("/tmp/walk.png");
    }
}
