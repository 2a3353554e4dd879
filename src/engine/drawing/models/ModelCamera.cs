using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Looks at a model as the map is seen, and draws it as all our pictures are: parts from back to front, each with a dark
/// line around it and in three tones, by how it faces the light.
/// </summary>
public sealed class ModelCamera : IDisposable
{
    // Cells of the map are half as high as they are wide.
    private const float Tilt = MathF.PI / 6;

    private const float RimWidth = 0.035f;
    private const float ShadowWidth = 0.35f;
    private const float Bright = 0.62f;
    private const float Dark = 0.08f;

    private static readonly (float Sin, float Cos) s_tilt = MathF.SinCos(Tilt);
    private static readonly Vector3 s_light = Vector3.Normalize(new Vector3(-0.55f, 0.7f, -0.45f));
    private static readonly Color s_yellow = Color.Parse("FFF6C8");
    private static readonly Color s_plum = Color.Parse("4A2468");

    private static readonly SKColor s_shadow = (SKColor)Color.Parse("2B1A3A38").ToSkia();

    private readonly SKPaint _fill = new() { IsAntialias = true };
    private readonly SKPaint _line = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeWidth = RimWidth,
    };

    private readonly SKPathBuilder _path = new();
    private readonly List<(float Depth, int Index)> _order = [];
    private Vector3[] _points = [];
    private Vector3[] _normals = [];
    private bool[] _isFront = [];
    private int[] _next = [];

    /// <summary>All that it may ever see of a model that stands at (0, 0) and turns there.</summary>
    public static Bounds AreaOf(Model model)
    {
        var (low, high) = model.Heights;
        var margin = new Vector2(RimWidth);
        return new Bounds(
            new Vector2(-model.Reach, (Math.Min(low, 0) * s_tilt.Cos) - (model.Reach * s_tilt.Sin)) - margin,
            new Vector2(model.Reach, (high * s_tilt.Cos) + (model.Reach * s_tilt.Sin)) + margin);
    }

    /// <summary>Draws a model over its shadow, with its foot at (0, 0), in units of the map.</summary>
    /// <param name="canvas">Where to.</param>
    /// <param name="model">What.</param>
    /// <param name="pose">Its points as they are now.</param>
    /// <param name="yaw">Degrees to the right from looking away.</param>
    public void Draw(SKCanvas canvas, Model model, ReadOnlySpan<Vector3> pose, float yaw)
    {
        See(pose, yaw);
        _fill.Color = s_shadow;
        canvas.DrawOval(0, 0, ShadowWidth * model.Reach, ShadowWidth * model.Reach * s_tilt.Sin, _fill);
        _order.Clear();
        for (var i = 0; i < model.Parts.Count; i++)
        {
            // What lies on a sheet is as far away as the sheet.
            var isOnSheet = i > 0 && model.Parts[i].Sheet == model.Parts[i - 1].Sheet;
            _order.Add((isOnSheet ? _order[^1].Depth : DepthOf(model.Parts[i]), i));
        }

        _order.Sort(static (a, b) => a.Depth != b.Depth ? b.Depth.CompareTo(a.Depth) : a.Index.CompareTo(b.Index));
        foreach (var (_, index) in _order)
        {
            Draw(canvas, model.Parts[index]);
        }
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        _fill.Dispose();
        _line.Dispose();
        _path.Dispose();
    }

    /// <summary>Puts all points where the map has them; z says how far away they are.</summary>
    private void See(ReadOnlySpan<Vector3> pose, float yaw)
    {
        if (_points.Length < pose.Length)
        {
            (_points, _normals, _next) = (new Vector3[pose.Length], new Vector3[pose.Length], new int[pose.Length]);
        }

        var (sin, cos) = MathF.SinCos(yaw * (MathF.PI / 180));
        for (var i = 0; i < pose.Length; i++)
        {
            var point = pose[i];
            var away = (point.X * sin) + (point.Z * cos);
            _points[i] = new Vector3(
                (point.Z * sin) - (point.X * cos),
                (point.Y * s_tilt.Cos) + (away * s_tilt.Sin),
                (away * s_tilt.Cos) - (point.Y * s_tilt.Sin));
        }
    }

    private float DepthOf(ModelPart part)
    {
        var points = _points.AsSpan(part.Points);
        var sum = 0f;
        foreach (ref readonly var point in points)
        {
            sum += point.Z;
        }

        return sum / points.Length;
    }

    private void Draw(SKCanvas canvas, ModelPart part)
    {
        var (darkest, brightest) = Light(part);
        using (var outline = FindOutline(part))
        {
            _line.Color = (SKColor)part.Rim.ToSkia();
            canvas.DrawPath(outline, _line);
            _fill.Color = ToneOf(part, darkest > Bright ? 1 : brightest < Dark ? -1 : 0);
            canvas.DrawPath(outline, _fill);
        }

        if (darkest < Dark && brightest > Dark)
        {
            Fill(canvas, part, Dark, -1);
        }

        if (darkest < Bright && brightest > Bright)
        {
            Fill(canvas, part, Bright, 1);
        }
    }

    private static SKColor ToneOf(ModelPart part, int light) => (SKColor)(light switch
    {
        > 0 => Color.Lerp(part.Color, s_yellow, 0.45f),
        < 0 => Color.Lerp(part.Color, s_plum, 0.3f),
        _ => part.Color,
    }).ToSkia();

    /// <summary>The line around all that is seen of a part: where a triangle that faces us ends, or meets one that doesn't.</summary>
    private SKPath FindOutline(ModelPart part)
    {
        _next.AsSpan(part.Points).Fill(-1);
        foreach (var (from, to, left, right) in part.Edges)
        {
            var isLeftSeen = part.IsFlat || _isFront[left];
            if (isLeftSeen != (right >= 0 && (part.IsFlat || _isFront[right])))
            {
                (isLeftSeen ? ref _next[from] : ref _next[to]) = isLeftSeen ? to : from;
            }
        }

        var (first, count) = part.Points.GetOffsetAndLength(_next.Length);
        for (var start = first; start < first + count; start++)
        {
            if (_next[start] < 0)
            {
                continue;
            }

            _path.MoveTo(_points[start].X, _points[start].Y);
            for (var point = start; _next[point] is >= 0 and var next; point = next)
            {
                _next[point] = -1;
                _path.LineTo(_points[next].X, _points[next].Y);
            }

            _path.Close();
        }

        return _path.Detach();
    }

    /// <summary>Finds out which triangles are seen, and how much light each point gets.</summary>
    private (float Darkest, float Brightest) Light(ModelPart part)
    {
        if (_isFront.Length < part.Triangles.Length)
        {
            _isFront = new bool[part.Triangles.Length];
        }

        _normals.AsSpan(part.Points).Clear();
        for (var i = 0; i < part.Triangles.Length; i++)
        {
            var (a, b, c) = part.Triangles[i];
            var normal = Vector3.Cross(_points[c] - _points[a], _points[b] - _points[a]);
            _isFront[i] = normal.Z < 0;
            normal = part.IsFlat && normal.Z > 0 ? -normal : normal;
            _normals[a] += normal;
            _normals[b] += normal;
            _normals[c] += normal;
        }

        var (darkest, brightest) = (1f, -1f);
        foreach (ref var normal in _normals.AsSpan(part.Points))
        {
            // From now on its length along X says how bright it is.
            normal.X = Vector3.Dot(Vector3.Normalize(normal), s_light);
            (darkest, brightest) = (MathF.Min(darkest, normal.X), MathF.Max(brightest, normal.X));
        }

        return (darkest, brightest);
    }

    /// <summary>Fills all that is seen and gets more, or less, light than this.</summary>
    private void Fill(SKCanvas canvas, ModelPart part, float limit, int sign)
    {
        for (var i = 0; i < part.Triangles.Length; i++)
        {
            if (part.IsFlat || _isFront[i])
            {
                AddLit(part.Triangles[i], limit, sign);
            }
        }

        using var area = _path.Detach();
        _fill.Color = ToneOf(part, sign);
        canvas.DrawPath(area, _fill);
    }

    /// <summary>Adds the part of a triangle in which the light is beyond a limit. Its border runs straight across.</summary>
    private void AddLit(ModelTriangle triangle, float limit, int sign)
    {
        Span<int> corners = [triangle.A, triangle.B, triangle.C];
        var isBegun = false;
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % 3]);
            var (here, there) = ((_normals[from].X - limit) * sign, (_normals[to].X - limit) * sign);
            if (here >= 0)
            {
                Add(_points[from]);
            }

            if (here >= 0 != there >= 0)
            {
                Add(Vector3.Lerp(_points[from], _points[to], here / (here - there)));
            }
        }

        if (isBegun)
        {
            _path.Close();
        }

        void Add(Vector3 point)
        {
            if (isBegun)
            {
                _path.LineTo(point.X, point.Y);
            }
            else
            {
                _path.MoveTo(point.X, point.Y);
                isBegun = true;
            }
        }
    }
}
