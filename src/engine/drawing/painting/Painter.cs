using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Draws with the coordinates of scene objects, y upward. One painter lives as long as its surface.
/// </summary>
public sealed partial class Painter : IDisposable
{
    private readonly Stack<(Bounds Visible, Matrix3x2 Matrix)> _clips = [];
    private SKCanvas _canvas = null!;
    private Matrix3x2 _toPixels;
    private Matrix3x2 _skiaMatrix;
    private Bounds _visiblePixels;
    private bool _isOnCanvas;
    private int _saves;

    internal Painter(GRRecordingContext? context, bool isInWindow = false)
    {
        _isOnGpu = context is not null;
        _isInWindow = isInWindow;
        _bitmaps = new PictureBitmaps(context, isPatient: isInWindow);
    }

    /// <summary>
    /// The surface itself, for whatever has no operation here. <see cref="Enter(Transform)"/> has set its matrix; leave
    /// matrix and clip as you found them.
    /// </summary>
    public SKCanvas Canvas
    {
        get
        {
            DrawBatch();
            SetSkiaMatrix(_toPixels);
            return _canvas;
        }
    }

    /// <summary>From the world's units to pixels, y downward.</summary>
    public Matrix3x2 WorldToPixels { get; internal set; }

    /// <summary>From the canvas's units to pixels, y downward.</summary>
    public Matrix3x2 CanvasToPixels { get; internal set; }

    /// <summary>What the opacity of everything drawn is multiplied with.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>
    /// What is drawn in the entered coordinates lies where it lay in the last frame. It takes whole pixels, which is sharp;
    /// slow walkers lie between them, or they would jerk.
    /// </summary>
    internal bool IsAtRest { get; set; }

    /// <summary>Pixels per unit of the coordinates entered last.</summary>
    public float PixelsPerUnit { get; private set; }

    /// <summary>The part of the entered coordinates that can be seen: within the surface and all clips.</summary>
    public Bounds Visible =>
        Matrix3x2.Invert(_toPixels, out var fromPixels) ? _visiblePixels.Transform(fromPixels) : default;

    /// <summary>Whether pictures were left out of the last frame because they weren't ready.</summary>
    internal bool HasGaps => _bitmaps.Missing > 0;

    /// <summary>Clips and opacity, to go back to when drawing was broken off.</summary>
    internal (int Clips, float Opacity) State
    {
        get => (_clips.Count, Opacity);
        set
        {
            DrawBatch();
            Opacity = value.Opacity;
            _canvas.RestoreToCount(_saves + value.Clips);
            while (_clips.Count > value.Clips)
            {
                _visiblePixels = _clips.Pop().Visible;
            }

            _canvas.ResetMatrix();
            _skiaMatrix = Matrix3x2.Identity;
        }
    }

    /// <summary>From now on, coordinates are those of this transform.</summary>
    public void Enter(Transform transform) => Enter(transform.Space, transform.ToSpace);

    /// <summary>From now on, coordinates are those that the matrix leads from to a space; none for the world.</summary>
    public void Enter(Space? space, Matrix3x2 toSpace)
    {
        _isOnCanvas = space is not null;
        IsAtRest = false;
        _toPixels = toSpace * (_isOnCanvas ? CanvasToPixels : WorldToPixels);
        PixelsPerUnit = MathF.Max(XAxis(_toPixels).Length(), YAxis(_toPixels).Length());
    }

    /// <summary>Nothing is drawn outside a rectangle until <see cref="PopClip"/>.</summary>
    public void PushClip(Bounds area)
    {
        var canvas = Canvas;
        _clips.Push((_visiblePixels, _toPixels));
        canvas.Save();
        canvas.ClipRect(new SKRect(area.Min.X, area.Min.Y, area.Max.X, area.Max.Y), antialias: !IsUpright(_toPixels));
        _visiblePixels = _visiblePixels.Intersect(area.Transform(_toPixels));
    }

    /// <summary>Ends the last clip.</summary>
    public void PopClip()
    {
        DrawBatch();
        _canvas.Restore();
        (_visiblePixels, _skiaMatrix) = _clips.Pop();
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        _bitmaps.Dispose();
        _batch.Dispose();
        _layer.Dispose();
        _paint.Dispose();
        _fill.Dispose();
        _hole.Dispose();
    }

    internal void Begin(SKCanvas canvas, Vector2 size, bool mayHaveGaps = false)
    {
        _canvas = canvas;
        _saves = canvas.SaveCount;
        _canvas.ResetMatrix();
        _skiaMatrix = Matrix3x2.Identity;
        _visiblePixels = new Bounds(Vector2.Zero, size);
        _clips.Clear();
        _batch.Clear();
        Opacity = 1;
        _bitmaps.BeginFrame(mayHaveGaps);
        Enter(null, Matrix3x2.Identity);
    }

    /// <summary>Draws what has waited for its like.</summary>
    internal void End() => DrawBatch();

    private static Vector2 XAxis(in Matrix3x2 matrix) => new(matrix.M11, matrix.M12);

    private static Vector2 YAxis(in Matrix3x2 matrix) => new(matrix.M21, matrix.M22);

    // Neither turned nor mirrored: x runs right and y up, as pictures are made.
    private static bool IsUpright(in Matrix3x2 matrix) =>
        matrix is { M12: 0, M21: 0, M11: > 0, M22: < 0 };

    private void SetSkiaMatrix(in Matrix3x2 matrix)
    {
        if (_skiaMatrix != matrix)
        {
            _skiaMatrix = matrix;
            _canvas.SetMatrix(new SKMatrix(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1));
        }
    }
}
