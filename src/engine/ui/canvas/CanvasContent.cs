/*
 * Flattens the tree below a canvas into a list and draws by walking it. Collect goes depth first,
 * so entries run from back to front, and each group or mask stores in End where its cover stops.
 * Draw uses End both as the limit of a nested walk and as the place to go on from. Canvases.Find
 * reads the same Entries backwards, so their order decides touch as well as drawing.
 */
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// What one canvas draws, from back to front, as a flat list that is made anew only when the tree has changed. Groups
/// and masks stand before what they cover.
/// </summary>
internal sealed class CanvasContent(Canvas canvas)
{
    private readonly List<Entry> _entries = [];
    private int _seenVersion = -1;

    /// <summary>The list, up to date.</summary>
    public ReadOnlySpan<Entry> Entries
    {
        get
        {
            var version = LoadedScenes.Current.Version;
            if (_seenVersion != version)
            {
                _seenVersion = version;
                _entries.Clear();
                Collect(canvas.SceneObject);
            }

            // The span looks straight into the list's array, so it holds only until the list is
            // next rebuilt.
            return CollectionsMarshal.AsSpan(_entries);
        }
    }

    public void Draw(Painter painter)
    {
        var before = painter.Opacity;
        // Groups on the canvas's own object are entries of the list, so counting starts at the
        // parent; otherwise their alpha would be applied twice.
        painter.Opacity = before * (canvas.Transform.Parent is { } parent ? CanvasGroup.AlphaAt(parent) : 1);
        // Entries is evaluated before _entries.Count, so the count is that of the rebuilt list.
        Draw(Entries, 0, _entries.Count, painter);
        painter.Opacity = before;
    }

    private static void Draw(ReadOnlySpan<Entry> entries, int from, int end, Painter painter)
    {
        for (var i = from; i < end;)
        {
            var entry = entries[i];
            switch (entry.Component)
            {
                case Graphic graphic:
                    Draw(graphic, painter);
                    break;

                case CanvasGroup group:
                    if (group.Alpha > 0)
                    {
                        var before = painter.Opacity;
                        painter.Opacity = group.IgnoresParents ? group.Alpha : before * group.Alpha;
                        Draw(entries, i + 1, entry.End, painter);
                        painter.Opacity = before;
                    }

                    break;

                case RectMask mask:
                    painter.Enter(mask.Transform);
                    painter.PushClip(mask.SceneObject.Rect.Rect);
                    Draw(entries, i + 1, entry.End, painter);
                    painter.PopClip();
                    break;
            }

            i = entry.End;
        }
    }

    private static void Draw(Graphic graphic, Painter painter)
    {
        // An invisible graphic is skipped only while drawing; it stays in the list, where the
        // pointer can still find it.
        if (graphic.Color.A <= 0)
        {
            return;
        }

        try
        {
            painter.Enter(graphic.Transform);
            graphic.Draw(painter);
        }
        catch (Exception error)
        {
            // It would fail again in every frame, and take all that lies above it along.
            Log.Exception(error, $"{graphic.SceneObject.Name} can't be drawn and is switched off: {error.Message}");
            graphic.IsEnabled = false;
        }
    }

    private void Collect(SceneObject place)
    {
        var first = _entries.Count;
        var components = place.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is CanvasGroup or RectMask && components[i].IsEnabled)
            {
                _entries.Add(new Entry(components[i], 0));
            }
        }

        var covers = _entries.Count - first;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { IsEnabled: true } graphic)
            {
                _entries.Add(new Entry(graphic, _entries.Count + 1));
            }
        }

        var children = place.Transform.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i].SceneObject;
            // A child whose canvas overrides its sorting is left out with all below it, since that
            // canvas draws its own content. One whose canvas is disabled is left out too.
            if (child.IsActive && child.Get<Canvas>() is null or { IsEnabled: true, OverridesSorting: false })
            {
                Collect(child);
            }
        }

        // End is known only now that the children are in. With a group at 0, a mask at 1, an own
        // graphic at 2 and a child's at 3, both covers get 4, so the mask's walk nests in the
        // group's.
        for (var i = first; i < first + covers; i++)
        {
            _entries[i] = _entries[i] with { End = _entries.Count };
        }
    }

    /// <summary>A graphic, group or mask, and the index of the first entry that it does not cover.</summary>
    internal readonly record struct Entry(Component Component, int End);
}
