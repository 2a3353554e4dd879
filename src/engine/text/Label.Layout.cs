/*
 * Measures, places and draws the label from results that are worked out on demand and kept. Fit
 * depends on the text, style, rectangle and fonts, and the ink is built from the fit. The Forget
 * methods drop these in steps: ink alone, then fit and bends, then the unwrapped layout too.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using SkiaSharp;

namespace Engine.Text;

public sealed partial class Label
{
    private TextFit? _fit;
    private TextInk? _ink;
    /// <summary>
    /// The text laid out without a width limit; a new rectangle size leaves it valid.
    /// </summary>
    private TextLayout? _unlimited;
    private SKMatrix[]? _bends;
    private int _fontsVersion;

    /// <summary>The width of its longest line, and the height that it takes at its present width. Without a text it is one line high.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            ForgetOldFonts();
            if (_plain.Length == 0)
            {
                return new Vector2(0, MathF.Ceiling(TextLayout.PitchOf(_style)));
            }

            _unlimited ??= TextLayout.Create(_plain, _style);
            var width = SceneObject.Rect.Size.X;
            // With an unwrapped width of 300 in a rectangle 200 wide, the height comes from a
            // second layout at 200, while the reported width stays 300. A width of 0 counts as no
            // limit.
            var height = _wraps && width > 0 && width < _unlimited.Width
                ? TextLayout.Create(_plain, _style, width).Room.Y
                : _unlimited.Room.Y;
            return new Vector2(MathF.Ceiling(_unlimited.Width), MathF.Ceiling(height));
        }
    }

    /// <summary>Also asks for a size without a text: else it would keep that of what it said before.</summary>
    public override LayoutSize GetLayoutSize(Axis axis) => new(Preferred: PreferredSize[(int)axis]);

    /// <inheritdoc/>
    protected override void OnCreate() => SceneObject.Rect.SizeChanged += ForgetFit;

    /// <inheritdoc/>
    protected internal override void Draw(Painter painter)
    {
        var opacity = Color.A * painter.Opacity;
        if (opacity <= 0 || _plain.Length == 0)
        {
            return;
        }

        // Must come before the ink is reused, since Fit drops old ink when the fonts have changed.
        var fit = Fit();
        _ink ??= new TextInk(fit.Layout, _spans, _bends, _rim, _shadow);
        var corner = UpperLeft(fit);
        // Layout y runs down, label y up. With scale 0.5 and corner (10, 40), layout point (20,
        // 30) lands at (20, 25).
        var place = Matrix3x2.CreateScale(fit.Scale, -fit.Scale) * Matrix3x2.CreateTranslation(corner);
        painter.Enter(Transform.Space, place * Transform.ToSpace);
        _ink.Draw(painter.Canvas, Color.WithAlpha(opacity));
    }

    private TextFit Fit()
    {
        ForgetOldFonts();
        return _fit ??= TextFit.Find(
            _plain, _style, SceneObject.Rect.Size, new FitRules(_wraps, _smallestScale, _endsInEllipsis));
    }

    private Vector2 UpperLeft(in TextFit fit)
    {
        var rect = SceneObject.Rect.Rect;
        var layout = fit.Layout;
        var left = layout.Side switch
        {
            TextAlign.Left => rect.Min.X,
            TextAlign.Right => rect.Max.X - (layout.Room.X * fit.Scale),
            _ => rect.Center.X - (layout.Room.X * fit.Scale / 2),
        };
        // The middle case centres the span from capital top to last baseline: with 10 and 50 at
        // scale 1, the top lies 30 above the centre.
        var top = _verticalAlign switch
        {
            VerticalAlign.Top => rect.Max.Y,
            VerticalAlign.Bottom => rect.Min.Y + (layout.Room.Y * fit.Scale),
            _ => rect.Center.Y + ((layout.CapitalTop + layout.LastBaseline) / 2 * fit.Scale),
        };
        return new Vector2(left, top);
    }

    private void ForgetOldFonts()
    {
        if (_fontsVersion != Fonts.Version)
        {
            // Noted first, because ForgetLayout raises Changed and a listener that measures the
            // label would otherwise start this again.
            _fontsVersion = Fonts.Version;
            ForgetLayout();
        }
    }

    private void ForgetLayout()
    {
        _unlimited = null;
        ForgetFit();
        TellLayoutSizeChange();
    }

    private void ForgetFit()
    {
        _fit = null;
        // Bends were computed for the old fit's ink boxes, so they go with it.
        _bends = null;
        ForgetInk();
        Changed?.Invoke();
    }

    private void ForgetInk()
    {
        _ink?.Dispose();
        _ink = null;
    }
}
