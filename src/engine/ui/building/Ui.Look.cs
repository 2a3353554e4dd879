using Engine.Drawing;

namespace Engine.Ui;

public readonly partial struct Ui
{
    /// <summary>Shows a picture that fills the element, stretched as its borders say.</summary>
    public Ui Image(string picture)
    {
        Element.GetOrAdd<Image>().Picture = PictureStore.Get(picture);
        return this;
    }

    /// <summary>Fills the element with a colour.</summary>
    public Ui Image(Color color)
    {
        Element.GetOrAdd<Image>().Color = color;
        return this;
    }

    /// <summary>Shows a picture undistorted in the middle of the element.</summary>
    public Ui Icon(string picture)
    {
        Image(picture);
        Element.Get<Image>()!.KeepsAspect = true;
        return this;
    }

    /// <summary>Tints what the element shows.</summary>
    public Ui Tint(Color color)
    {
        Get<Graphic>().Color = color;
        return this;
    }

    /// <summary>Shows the element with all in it fainter, and lets it be faded later.</summary>
    public Ui Alpha(float alpha)
    {
        Element.GetOrAdd<CanvasGroup>().Alpha = alpha;
        return this;
    }

    /// <summary>Cuts off what lies in the element and reaches beyond it.</summary>
    public Ui Mask()
    {
        Element.GetOrAdd<RectMask>();
        return this;
    }

    /// <summary>The pointer finds whatever lies behind the element and all in it.</summary>
    public Ui Untouchable()
    {
        Element.GetOrAdd<CanvasGroup>().BlocksPointer = false;
        return this;
    }

    /// <summary>Makes the element a canvas that can be touched. Without a parent it fills the window.</summary>
    public Ui Canvas()
    {
        Element.GetOrAdd<Canvas>();
        Element.GetOrAdd<PointerTarget>();
        return this;
    }

    /// <summary>Makes the element a canvas with its own place between back and front.</summary>
    public Ui Canvas(SortingLayer layer, int order = 0)
    {
        Canvas();
        var canvas = Element.Get<Canvas>()!;
        canvas.OverridesSorting = true;
        canvas.SortingKey = new SortingKey(layer, order);
        return this;
    }
}
