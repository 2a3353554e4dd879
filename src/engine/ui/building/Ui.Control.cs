using Engine.Drawing;

namespace Engine.Ui;

public readonly partial struct Ui
{
    /// <summary>How far a label sinks in with a pressed button that is as high as its picture.</summary>
    private const float ButtonDepth = 12;

    /// <summary>
    /// Makes the element a button that looks like a picture and, while it is held down, like the picture whose name
    /// ends in "_down".
    /// </summary>
    public Ui Button(string picture, Action? onClick = null)
    {
        Image(picture);
        Button(onClick);
        var look = Element.GetOrAdd<ButtonLook>();
        look.Normal = PictureStore.Get(picture);
        look.Pressed = PictureStore.Find(picture + "_down");
        look.Sinking = look.Pressed is null ? 0 : ButtonDepth;
        return this;
    }

    /// <summary>Makes the element react to clicks, whatever it shows.</summary>
    public Ui Button(Action? onClick = null)
    {
        Element.GetOrAdd<Button>().Clicked = onClick;
        return Element.Get<Graphic>() is null ? HitArea() : this;
    }

    /// <summary>Catches the pointer over the whole element and shows nothing.</summary>
    public Ui HitArea()
    {
        Element.GetOrAdd<HitArea>();
        return this;
    }

    /// <summary>
    /// Makes the element a window onto content that scrolls, and goes on with that content: give it a layout, and it
    /// grows with its rows.
    /// </summary>
    public Ui Scroll(Axis direction = Axis.Vertical)
    {
        var isVertical = direction == Axis.Vertical;
        HitArea().Mask();
        var content = Child("Content").Dock(isVertical ? Edge.Top : Edge.Left, 0).Fit(width: !isVertical, height: isVertical);
        var view = Element.GetOrAdd<ScrollView>();
        view.Content = content;
        view.IsVertical = isVertical;
        view.IsHorizontal = !isVertical;
        return content;
    }
}
