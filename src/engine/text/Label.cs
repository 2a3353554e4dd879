using Engine.Ui;

namespace Engine.Text;

/// <summary>A text on the canvas. It is laid out when it changes, not when it is drawn.</summary>
public sealed partial class Label : Graphic
{
    private readonly List<ColorSpan> _spans = [];
    private string _text = "";
    private string _plain = "";
    private TextStyle _style = new(40, FontWeight.ExtraBold, 1, TextAlign.Center);
    private VerticalAlign _verticalAlign;
    private bool _readsTags = true;
    private bool _wraps;
    private bool _endsInEllipsis;
    private float _smallestScale = 0.55f;
    private Rim? _rim;
    private Shadow? _shadow;

    /// <summary>Raised when the letters have changed or moved, so that <see cref="GetGlyphs"/> gives others.</summary>
    public event Action? Changed;

    /// <summary>What it says. &lt;color=#RRGGBBAA&gt;…&lt;/color&gt; colours a part; a colour of opacity 0 hides it, with its place kept.</summary>
    public string Text
    {
        get => _text;
        set
        {
            if (_text != value)
            {
                _text = value ?? "";
                Read();
            }
        }
    }

    /// <summary>Whether colour tags are obeyed, or shown like any text.</summary>
    public bool ReadsTags
    {
        get => _readsTags;
        set
        {
            _readsTags = value;
            Read();
        }
    }

    /// <summary>Height of the letters in canvas units, from one line to the next about 1.36 times this.</summary>
    public float FontSize
    {
        get => _style.Size;
        set => Restyle(_style with { Size = value });
    }

    /// <summary>How heavy the letters are.</summary>
    public FontWeight Weight
    {
        get => _style.Weight;
        set => Restyle(_style with { Weight = value });
    }

    /// <summary>Distance of the lines; 1 is the font's own.</summary>
    public float LineSpacing
    {
        get => _style.LineSpacing;
        set => Restyle(_style with { LineSpacing = value });
    }

    /// <summary>Where lines stand from left to right.</summary>
    public TextAlign Align
    {
        get => _style.Align;
        set => Restyle(_style with { Align = value });
    }

    /// <summary>Where the text stands from top to bottom.</summary>
    public VerticalAlign VerticalAlign
    {
        get => _verticalAlign;
        set => Relayout(ref _verticalAlign, value);
    }

    /// <summary>Whether lines break at the rectangle's width.</summary>
    public bool Wraps
    {
        get => _wraps;
        set => Relayout(ref _wraps, value);
    }

    /// <summary>How far a text that is too large for its rectangle may shrink; 1 keeps its size.</summary>
    public float SmallestScale
    {
        get => _smallestScale;
        set => Relayout(ref _smallestScale, Math.Clamp(value, 0.1f, 1));
    }

    /// <summary>Whether a text that still doesn't fit ends in "…" rather than sticking out.</summary>
    public bool EndsInEllipsis
    {
        get => _endsInEllipsis;
        set => Relayout(ref _endsInEllipsis, value);
    }

    /// <summary>A line around the letters.</summary>
    public Rim? Rim
    {
        get => _rim;
        set => Reink(ref _rim, value);
    }

    /// <summary>A shadow behind the letters.</summary>
    public Shadow? Shadow
    {
        get => _shadow;
        set => Reink(ref _shadow, value);
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => ForgetInk();

    private void Read()
    {
        var plain = _readsTags ? RichText.Parse(_text, _spans) : _text;
        if (!_readsTags)
        {
            _spans.Clear();
        }

        if (_plain == plain)
        {
            ForgetInk();
            return;
        }

        _plain = plain;
        ForgetLayout();
    }

    private void Restyle(TextStyle style) => Relayout(ref _style, style);

    private void Relayout<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            ForgetLayout();
        }
    }

    private void Reink<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            ForgetInk();
        }
    }
}
