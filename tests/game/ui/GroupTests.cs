/*
 * Tests how an alpha group drives its texts and passes its value on to a nested group, and how a
 * colour group tints what it gathers from its children. NewGroup puts each alpha group on the same
 * element as its own label, so the label's colour shows what the group applied.
 */
using Core.UI.Components;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;

public sealed class GroupTests : ViewFixture
{
    [Fact]
    public void Groups_fade_with_the_one_above_each_in_its_own_way()
    {
        var parent = NewGroup(Pool.SceneObject, out var title);
        var child = NewGroup(parent.SceneObject, out var note);
        // A curve that is flat at 1 keeps the child opaque whatever the parent does, so note stays
        // at 1 while title fades to 0.
        child.ParentAlpha = new Curve(new CurveKey(0, 1), new CurveKey(1, 1));

        parent.AnimateAlpha(1, 0, 10);
        // This fade must replace the one of 10 seconds: after 0.25 of 0.5 seconds title is near
        // 0.5, while the first alone would leave it near 0.98.
        parent.AnimateAlpha(1, 0, 0.5f);
        Seconds(0.25);
        Assert.InRange(title.Color.A, 0.3f, 0.7f);
        Seconds(0.3);
        Assert.Equal((0, 1), (title.Color.A, note.Color.A));

        // Even with the parent's curve, a disabled child must keep its 1.
        child.IsEnabled = false;
        child.ParentAlpha = parent.ParentAlpha;
        parent.Alpha = 0.5f;
        Frames(1);
        Assert.Equal((0.5f, 1), (title.Color.A, note.Color.A));
    }

    [Fact]
    public void One_colour_reaches_everything_that_was_picked_up()
    {
        var ui = new Ui(Pool.SceneObject).Child("Group");
        var label = ui.Child("Text").Add<Label>();
        var image = ui.Child("Inner").Child("Image").Hidden().Add<Image>();
        var group = ui.Add<ColorGroup>();
        group.AutoPickUp();

        group.Set(Color.Parse("FF8040"));

        Assert.Equal((Color.Parse("FF8040"), Color.Parse("FF8040")), (label.Color, image.Color));
        Assert.Empty(group.Groups);
    }

    private static AlphaGroup NewGroup(SceneObject parent, out Label label)
    {
        var ui = new Ui(parent).Child("Group");
        label = ui.Add<Label>();
        return ui.Element.Add(new AlphaGroup { AutoValidate = false, SyncWithParent = true, Texts = { label } });
    }
}
