/*
 * Fills list views with strings and compares the names of the visible children with the expected
 * order. Each row takes its model as its name, so Shown reads like the list's content. The
 * templates are nested classes with an address and a Build method that makes the object. Tests
 * spawn repeatedly into one list to see which elements are kept, used again or put away.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Flows;
using Engine.Scenes;
using Engine.Ui;

public sealed class ListViewTests : ViewFixture
{
    /// <summary>
    /// Field initializers run before the base constructor, so this object exists before the fixture
    /// has set up its canvas; the constructor body below attaches it.
    /// </summary>
    private readonly Ui _element = Ui.New("List");

    public ListViewTests()
    {
        _element.Element.Transform.SetParent(Pool.Transform, keepWorldPlace: false);
        // A child that belongs to the list itself: spawning and clearing must leave it in front of
        // the elements.
        _element.Child("Title");
    }

    [Fact]
    public void Elements_lie_in_the_order_of_their_models_after_the_list_s_own_children_and_serve_again()
    {
        var list = Add<ListView>();
        list.Element = Row.Address;

        Fill(list, "a", "b", "c");
        Assert.Equal(["Title", "a", "b", "c"], Shown);
        Fill(list, "d");
        Assert.Equal(["Title", "d"], Shown);
        Fill(list, "e", "f", "g");
        Assert.Equal(["Title", "e", "f", "g"], Shown);
        // After fills of three, one and three models there are three instances, so the elements
        // put away were used again.
        Assert.Equal((3, 3), (list.Instances.Count, list.Count));

        list.Clear();
        Assert.False(list.Any);
        Fill(list, "h");
        Assert.Equal(["Title", "h"], Shown);
    }

    [Fact]
    public void A_model_keeps_its_element_wherever_it_goes()
    {
        var list = Add<ListView>();
        list.Element = Row.Address;
        Fill(list, "a", "b", "c");
        // The elements of b and c are remembered to show that the next fill moves them rather than
        // renaming others.
        var (b, c) = (list.Instances[1], list.Instances[2]);
        Fill(list, "c", "d", "b");
        Assert.Equal(["Title", "c", "d", "b"], Shown);
        // c moved from place 2 to 0 and b from 1 to 2, while d took the place between them.
        Assert.Equal([c, b], [list.Instances[0], list.Instances[2]]);
        Assert.Equal(3, list.Instances.Count);
    }

    [Fact]
    public void Each_model_may_have_a_template_of_its_own()
    {
        var list = Add<ListView>();
        var told = new List<string>();

        Spawn("a", "B", "c");
        Spawn("D", "e", "F", "g");

        Assert.Equal(["Title", "D!", "e", "F!", "g"], Shown);
        Assert.Equal(4, list.Instances.Count);
        // The callback runs once for each model in order, in the second fill too, whether its
        // element is new or used again.
        Assert.Equal(["a", "B", "c", "D", "e", "F", "g"], told);

        // Both templates fit one list because LoudRow derives from Row, the type that Spawn asks
        // for.
        void Spawn(params string[] models) => list.Spawn<string, Row>(
            models, model => char.IsUpper(model[0]) ? LoudRow.Address : Row.Address, (model, _) => told.Add(model));
    }

    [Fact]
    public void Something_stands_between_elements_and_after_none()
    {
        var list = Add<DelimitedListView>();
        list.Element = Row.Address;
        list.Delimiter = Plus.Address;

        Fill(list, "a", "b", "c", "d");
        // Four elements need three delimiters, and a single one needs none, so delimiters must
        // also go away when the list shrinks.
        Assert.Equal(["Title", "a", "+", "b", "+", "c", "+", "d"], Shown);
        Fill(list, "e", "f");
        Assert.Equal(["Title", "e", "+", "f"], Shown);
        Fill(list, "g");
        Assert.Equal(["Title", "g"], Shown);
    }

    [Fact]
    public void A_model_without_a_template_is_reported_and_left_out()
    {
        var list = Add<ListView>();

        var fill = list.Spawn<string, Row>(["a", "b", "c"], model => model == "a" ? "Assets/Test/Nothing" : Row.Address);

        // One missing template doesn't fail the whole fill; the flow succeeds and the other models
        // keep their order.
        Assert.Equal(FlowStatus.Succeeded, fill.Status);
        Assert.Equal(["Title", "b", "c"], Shown);
        Assert.Contains("The list List gets no ListViewTests+Row from 'Assets/Test/Nothing'.", Errors);
    }

    /// <summary>
    /// Elements that were put away may remain as inactive children, so they are filtered out before
    /// the names are read.
    /// </summary>
    private string[] Shown =>
        [.. _element.Element.Transform.Children.Where(child => child.SceneObject.IsActive).Select(child => child.SceneObject.Name)];

    /// <summary>
    /// The returned flow is dropped and tests look at the list right away, so they rely on the fill
    /// ending within the call.
    /// </summary>
    private static void Fill(ListView list, params string[] models) => list.Spawn<string, Row>(models);

    private T Add<T>()
        where T : ListView, new()
    {
        var list = _element.Add<T>();
        Container.Inject(list);
        return list;
    }

    [Template(Address)]
    public class Row : ListViewComponent<string>
    {
        public const string Address = "Assets/Test/Row";

        public static SceneObject Build()
        {
            var row = Ui.New("Row");
            row.Add<Row>();
            return row;
        }

        public override Flow Initialize()
        {
            // The model must be set before Initialize runs. An element used again for another
            // model gets its new name here.
            SceneObject.Name = Model;
            return Flow.Completed;
        }
    }

    [Template(Address)]
    public sealed class LoudRow : Row
    {
        public new const string Address = "Assets/Test/LoudRow";

        public static new SceneObject Build()
        {
            var row = Ui.New("Row");
            row.Add<LoudRow>();
            return row;
        }

        public override Flow Initialize()
        {
            SceneObject.Name = Model + "!";
            return Flow.Completed;
        }
    }

    [Template(Address)]
    public static class Plus
    {
        public const string Address = "Assets/Test/Plus";

        /// <summary>
        /// A delimiter has no model and no component of its own, so a bare object with a name is
        /// enough.
        /// </summary>
        public static SceneObject Build() => Ui.New("+");
    }
}
