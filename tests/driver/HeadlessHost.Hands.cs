using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;

namespace Driver;

public sealed partial class HeadlessHost
{
    private const int Finger = 1;
    private const int DragFrames = 12;

    /// <summary>
    /// Taps the middle of an object. Fails when something else lies over it there. Whether anybody hears it is another matter:
    /// see <see cref="CanTap"/>.
    /// </summary>
    public void Tap(string path) => Tap(Touchable(path));

    /// <summary>Taps a point of the screen, in pixels from the upper left corner.</summary>
    public void Tap(Vector2 point)
    {
        Touch(point, TouchPhase.Began);
        Touch(point, TouchPhase.Ended);
    }

    /// <summary>Whether a tap on the middle of such an object is heard now: there is one, nothing lies over it, and nothing keeps input off.</summary>
    public bool CanTap(string path) =>
        TryFind(path) is { } target && FindHit(target) is { } hit && IsHit(target, hit) && IsHeard(PointOf(target), hit);

    /// <summary>Drags from the middle of one object to that of another.</summary>
    public void Drag(string from, string to) => Drag(Touchable(from), PointOf(Find(to)));

    /// <summary>Drags a finger across the screen within a fifth of a second.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        Touch(from, TouchPhase.Began);
        for (var i = 1; i <= DragFrames; i++)
        {
            Touch(Vector2.Lerp(from, to, i / (float)DragFrames), TouchPhase.Held);
        }

        Touch(to, TouchPhase.Ended);
    }

    /// <summary>Puts a finger down, moves it or lifts it, for gestures that the others don't know.</summary>
    public void Touch(Vector2 point, TouchPhase phase, int finger = Finger)
    {
        if (_mouse is not null && finger == Finger)
        {
            _mouse.Touch(point, phase);
        }
        else
        {
            InputState.Current.Report(new Touch(finger, point, phase));
        }

        Frames(1);
    }

    /// <summary>Makes the window larger or smaller.</summary>
    public void Resize(int width, int height)
    {
        if (_mouse is not null)
        {
            _mouse.Resize(width, height);
        }
        else
        {
            Screen.Resize(width, height);
        }
    }

    /// <summary>Presses a key.</summary>
    public void Press(Key key)
    {
        InputState.Current.Report(key);
        Frames(1);
    }

    /// <summary>Types a text.</summary>
    public void Type(string text)
    {
        InputState.Current.ReportText(text);
        Frames(1);
    }

    /// <summary>Turns the mouse wheel over a point; away from the player is positive.</summary>
    public void Wheel(Vector2 point, float steps)
    {
        InputState.Current.ReportMouse(point);
        InputState.Current.ReportWheel(steps);
        Frames(1);
    }

    private Vector2 Touchable(string path)
    {
        var target = Find(path);
        var hit = FindHit(target);
        return IsHit(target, hit)
            ? PointOf(target)
            : throw new InvalidOperationException($"A tap on the middle of '{path}' hits {hit?.Name ?? "nothing"}.\n{Tree()}");
    }

    /// <summary>What a finger touches: the canvas lies before the map, and on the map what is drawn last.</summary>
    private SceneObject? FindHit(SceneObject target)
    {
        var point = PointOf(target);
        var element = Canvases.Current.FindAt(point)?.SceneObject;
        if (element is not null || target.Transform is RectTransform)
        {
            return element;
        }

        var shapes = new List<Shape>();
        PointQuery.FindAll(Vector2.Transform(point, (Camera.Main?.View ?? View.Default).FromPixels), Layer.Default, shapes);
        return shapes.Select(shape => shape.SceneObject).Reverse().MaxBy(thing => thing.Get<StageComponent>()?.SortingKey);
    }

    private static bool IsHeard(Vector2 point, SceneObject hit) =>
        !PointerEvents.Current.IsDeafTo(new Touch(Finger, point, TouchPhase.Began) { Seen = Engine.Clock.Current.FrameStart })
        && Engine.Ui.Press.FindPressed(hit)?.Get<Button>() is null or { CanReact: true };

    // The pointer finds what the element shows, which may be a part of it, or the button around it.
    private static bool IsHit(SceneObject target, SceneObject? hit) =>
        hit is not null && (IsWithin(hit, target) || IsWithin(target, hit));

    private static bool IsWithin(SceneObject inner, SceneObject outer)
    {
        for (var place = inner.Transform; place is not null; place = place.Parent)
        {
            if (ReferenceEquals(place.SceneObject, outer))
            {
                return true;
            }
        }

        return false;
    }
}
