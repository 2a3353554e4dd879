using System.Numerics;
using Engine.Flows;
using Engine.Scenes;
using Engine.Ui;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Everything that can be seen, from back to front.</summary>
public sealed class Stage
{
    private readonly List<Camera> _cameras = [];
    private LoadedScenes? _scenes;
    private Scene? _activeScene;
    private Painter? _painter;
    private (GRRecordingContext? Context, bool IsInWindow) _surface;
    private bool _isTreeStale;
    private bool _isCovered;

    /// <summary>The stage of the running game.</summary>
    public static Stage Current
    {
        get;
        set
        {
            field.Release();
            field = value;
        }
    } = new();

    /// <summary>Another number after every change of the scenes' tree.</summary>
    internal int TreeVersion { get; private set; }

    /// <summary>Whether somebody waits for pictures that other processors draw.</summary>
    internal bool IsWaiting => _painter is { HasGaps: true };

    internal DrawingOrder Items { get; } = new();

    internal Camera? Camera => _cameras.Count > 0 ? _cameras[^1] : null;

    /// <summary>Puts something on the stage.</summary>
    public void Add(IStageItem item) => Items.Add(item);

    /// <summary>Takes something off the stage.</summary>
    public void Remove(IStageItem item) => Items.Remove(item);

    /// <summary>Some item's key or place in the tree has changed.</summary>
    public void Resort() => Items.Resort();

    /// <summary>
    /// Draws everything, as the main camera sees it, to a surface of the screen's size. In a window, where one frame follows
    /// the other, bitmaps may come a little later instead of holding up the game.
    /// </summary>
    public void Draw(SKCanvas canvas, bool isInWindow = false)
    {
        NumberTree();
        var painter = PainterFor((canvas.Context, isInWindow));
        var camera = Camera;
        var view = camera?.View ?? View.Default;
        painter.WorldToPixels = OnWholePixels(view.ToPixels);
        painter.CanvasToPixels = CanvasToPixels();
        canvas.Clear((camera?.Background ?? new Color(0, 0, 0)).ToSkia());
        canvas.Save();
        painter.Begin(canvas, Screen.Size, mayHaveGaps: _isCovered);
        Items.Draw(painter, camera?.Layers ?? Layer.All);
        painter.End();
        canvas.Restore();
    }

    /// <summary>
    /// Something hides the whole stage from now on. What comes onto it is made ready on other processors, a little in each
    /// frame, so that nothing stands still meanwhile.
    /// </summary>
    public void Cover() => _isCovered = true;

    /// <summary>Returns when everything on the stage is ready to be seen.</summary>
    public async Flow Uncover()
    {
        do
        {
            await Flow.EndOfFrame();
        }
        while (_isCovered && IsWaiting);
        _isCovered = false;
    }

    /// <summary>
    /// Returns when a picture can be shown in so many pixels without holding up the game, since other processors have drawn
    /// it. For what fills the screen; smaller ones are drawn soon enough when they are seen.
    /// </summary>
    public async Flow Prepare(Picture picture, Vector2 pixels)
    {
        while (_painter?.Prepare(picture, pixels) == false)
        {
            await Flow.EndOfFrame();
        }
    }

    /// <summary>
    /// Gives up the bitmaps that were made for the last surface. Whoever owns a window calls it before closing that.
    /// </summary>
    public void Release()
    {
        _painter?.Dispose();
        _painter = null;
    }

    /// <summary>Objects changed places, or components came that may form or join a group.</summary>
    internal void RenumberTree() => _isTreeStale = true;

    internal void Add(Camera camera) => _cameras.Add(camera);

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    // While the map moves, all that stands still on it must move by the same number of pixels.
    private static Matrix3x2 OnWholePixels(Matrix3x2 matrix) =>
        matrix with { M31 = MathF.Round(matrix.M31), M32 = MathF.Round(matrix.M32) };

    private static Matrix3x2 CanvasToPixels()
    {
        var scale = CanvasSpace.PixelsPerUnit;
        return new Matrix3x2(scale, 0, 0, -scale, Screen.Size.X / 2, Screen.Size.Y / 2);
    }

    private Painter PainterFor((GRRecordingContext? Context, bool IsInWindow) surface)
    {
        if (_painter is null || _surface != surface)
        {
            Release();
            _surface = surface;
            _painter = new Painter(surface.Context, surface.IsInWindow);
        }

        return _painter;
    }

    /// <summary>Brings the numbers of all transforms in the loaded scenes up to date.</summary>
    internal void NumberTree()
    {
        var scenes = LoadedScenes.Current;
        if (!ReferenceEquals(_scenes, scenes))
        {
            _scenes?.OrderChanged -= RenumberTree;
            _scenes = scenes;
            _scenes.OrderChanged += RenumberTree;
            _isTreeStale = true;
        }

        if (_isTreeStale || !ReferenceEquals(_activeScene, scenes.Active))
        {
            _isTreeStale = false;
            _activeScene = scenes.Active;
            TreeVersion++;
            var index = 0;
            Number(scenes.Active.Roots, null, ref index);
            Number(scenes.Persistent.Roots, null, ref index);
        }
    }

    private static void Number(IReadOnlyList<Transform> places, SortingGroup? around, ref int index)
    {
        for (var i = 0; i < places.Count; i++)
        {
            var place = places[i];
            place.TreeIndex = index++;
            var group = place.SceneObject.Get<SortingGroup>() is { IsActiveAndEnabled: true } own ? own : around;
            var components = place.SceneObject.Components;
            for (var j = 0; j < components.Count; j++)
            {
                if (components[j] is StageComponent component)
                {
                    component.Join(ReferenceEquals(component, group) ? around : group);
                }
            }

            Number(place.Children, group, ref index);
        }
    }
}
