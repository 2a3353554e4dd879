using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

/// <summary>A small black screen on which one unit of the world is one pixel, seen from the world's origin.</summary>
public abstract class DrawingFixture : LoopFixture
{
    protected DrawingFixture()
    {
        Screen.Resize(100, 100);
        Camera = Scene.Create("Camera").Add<Camera>();
        Camera.Size = 50;
    }

    protected static Scene Scene => LoadedScenes.Current.Active;

    protected Camera Camera { get; }

    /// <summary>A picture of 10 x 10 units: its rim is 2 wide and red, blue in the lower left corner, the rest is green.</summary>
    protected static Picture Framed { get; } = new()
    {
        Size = new Vector2(10),
        Border = new Insets(2, 2, 2, 2),
        Draw = canvas =>
        {
            canvas.Clear(SKColors.Red);
            using var paint = new SKPaint { Color = SKColors.Lime };
            canvas.DrawRect(2, 2, 6, 6, paint);
            paint.Color = SKColors.Blue;
            canvas.DrawRect(0, 8, 2, 2, paint);
        },
    };

    /// <summary>A picture of one colour.</summary>
    protected static Picture Plain(SKColor color, float size = 10) => new()
    {
        Size = new Vector2(size),
        Draw = canvas => canvas.DrawColor(color, SKBlendMode.Src),
    };

    protected static SpriteRenderer Put(Picture picture, Vector2 place, Transform? parent = null)
    {
        var sprite = Scene.Create(picture.Name).Add(new SpriteRenderer { Picture = picture, PictureUnits = 1 });
        sprite.Transform.SetParent(parent);
        sprite.Transform.Position = new Vector3(place, 0);
        return sprite;
    }

    /// <summary>Draws with a painter in the world's coordinates.</summary>
    protected static void Paint(Action<Painter> draw) => Scene.Create("Painting").Add(new Drawn { Action = draw });

    /// <summary>The colours now seen at points of the world.</summary>
    protected static SKColor[] ColorsAt(params Vector2[] places)
    {
        using var image = Snapshot.Take();
        using var pixels = image.PeekPixels();
        return [.. places.Select(place => pixels.GetPixelColor((int)(50 + place.X), (int)(50 - place.Y)))];
    }

    protected static SKColor ColorAt(float x, float y) => ColorsAt(new Vector2(x, y))[0];

    private sealed class Drawn : StageComponent
    {
        public required Action<Painter> Action { get; init; }

        public override void Draw(Painter painter)
        {
            painter.Enter(Transform);
            Action(painter);
        }
    }
}
