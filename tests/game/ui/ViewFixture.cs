/*
 * Builds a running UI for a test: a fresh stage of 2048 by 1536, a started container with events
 * and UI, and a pooled canvas in the active scene. The constructor does this in a fixed order, and
 * Dispose takes it down again. Tests then act through touches or the back key and let frames pass,
 * since input and animation only move on with frames.
 */
using System.Numerics;
using Core.Common;
using Core.Common.Components;
using Core.Events;
using Core.UI;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Drawing;
using Engine.Injection;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;

/// <summary>A scene that shows views, with a finger to touch them and a list of the events that were told.</summary>
public abstract class ViewFixture : GameFixture
{
    protected ViewFixture()
    {
        // GetType() gives the concrete test class, so assets are looked for in the assembly of
        // that class.
        AssetStore.Current = new AssetStore("", GetType().Assembly);
        Stage.Current = new Stage();
        Screen.Resize(2048, 1536);
        Container.Install<EventsInstaller>();
        Container.Install<UIInstaller>();
        Container.Start();
        ContainerContext.Instance.Container = Container;
        LoadedScenes.Current.Persistent.Add(new SceneObject("Events")).Add<EventSystemContainer>();
        Pool = Ui.New("Canvas").Canvas().Add<UIPool>();
        LoadedScenes.Current.Active.Add(Pool.SceneObject);
        Container.Inject(Pool);
        Frames(1);
    }

    protected Container Container { get; } = new();

    protected UIPool Pool { get; }

    protected WindowManager Windows => Container.Get<WindowManager>();

    protected static int Blocks => EventSystemContainer.Instance!.Counter;

    /// <summary>The views on the canvas, shown or waiting for their next use.</summary>
    protected IEnumerable<UIComponent> Views =>
        Pool.Transform.Children.Select(view => view.SceneObject.Get<UIComponent>()).OfType<UIComponent>();

    public override void Dispose()
    {
        // The scene is emptied first, while its objects can still reach the container and the
        // asset store.
        LoadedScenes.Current.Active.Clear();
        ContainerContext.Instance.Container = null;
        Container.Dispose();
        AssetStore.Current = null!;
        base.Dispose();
    }

    /// <summary>Lets this much time pass in frames of a sixtieth of a second.</summary>
    protected void Seconds(double seconds) => Frames((int)Math.Ceiling(seconds * 60) + 1);

    protected void Tap(RectTransform element)
    {
        // The centre goes from the element's own space to the canvas and then to pixels, the unit
        // in which touches are reported.
        var place = CanvasSpace.ToPixels(Vector2.Transform(element.Rect.Center, element.ToSpace));
        Tap(place.X, place.Y);
    }

    protected void Tap(float x, float y)
    {
        // Press and release each get a frame of their own, so a tap takes two frames.
        InputState.Current.Report(new Touch(1, new Vector2(x, y), TouchPhase.Began));
        Frames(1);
        InputState.Current.Report(new Touch(1, new Vector2(x, y), TouchPhase.Ended));
        Frames(1);
    }

    protected void PressBack()
    {
        InputState.Current.Report(Key.Escape);
        Frames(2);
    }
}
