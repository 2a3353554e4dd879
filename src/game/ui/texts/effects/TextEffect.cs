using Engine.Text;

namespace Core.UI.Components;

/// <summary>Moves the letters of the label beside it, whenever they or the effect have changed.</summary>
public abstract class TextEffect : Component, IBeforeDraw
{
    private bool _dirty = true;

    protected Label Text { get; private set; } = null!;

    void IBeforeDraw.BeforeDraw()
    {
        if (!_dirty)
        {
            return;
        }

        _dirty = false;
        var glyphs = Text.GetGlyphs();
        if (glyphs.Count > 0)
        {
            Bend(glyphs);
            Text.SetGlyphs(glyphs);
        }
    }

    protected override void OnCreate() =>
        Text = SceneObject.Get<Label>() ?? throw new InvalidOperationException($"{SceneObject.Name} has no text to bend.");

    protected override void OnEnable()
    {
        Text.Changed += MarkDirty;
        MarkDirty();
    }

    protected override void OnDisable() => Text.Changed -= MarkDirty;

    /// <summary>Changes the boxes of the letters, which stand as the label set them.</summary>
    protected abstract void Bend(List<Glyph> glyphs);

    protected void MarkDirty() => _dirty = true;

    /// <summary>Stores a setting, and bends the text anew if it is another one.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            MarkDirty();
        }
    }
}
