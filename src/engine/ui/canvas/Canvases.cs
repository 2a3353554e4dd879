/*
 * Finds the graphics under the pointer by going through the shown canvases and their entries from
 * front to back. A canvas adds itself in OnEnable and removes itself in OnDisable. Find first lets
 * Sort bring the canvases into order, then asks IsReachable about each graphic, with the point
 * already turned from pixels into canvas units.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>All canvases that are shown, and what lies on them at a point.</summary>
public sealed class Canvases(LoadedScenes scenes)
{
    private readonly List<Canvas> _canvases = [];
    private int _sortedVersion = -1;

    /// <summary>The canvases of the running game.</summary>
    public static Canvases Current => GameLoop.Current.Canvases;

    /// <summary>The frontmost graphic at a pixel of the window that the pointer can find; none where there is none.</summary>
    public Graphic? FindAt(Vector2 pixels) => Find(CanvasSpace.FromPixels(pixels), null);

    /// <summary>Adds all graphics at a pixel of the window that the pointer could find to the list, front to back.</summary>
    public void FindAllAt(Vector2 pixels, List<Graphic> found) => Find(CanvasSpace.FromPixels(pixels), found);

    internal void Add(Canvas canvas) => _canvases.Add(canvas);

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    private static bool IsReachable(Graphic graphic, Vector2 point)
    {
        if (!graphic.CatchesPointer || !Contains(graphic.SceneObject.Rect, point))
        {
            return false;
        }

        var isNearest = true;
        for (var place = graphic.Transform; place is not null; place = place.Parent)
        {
            if (place.SceneObject.Get<RectMask>() is { IsEnabled: true } && !Contains(place.SceneObject.Rect, point))
            {
                return false;
            }

            if (place.SceneObject.Get<Canvas>() is not { } canvas)
            {
                continue;
            }

            // Only the canvas nearest to the graphic needs an enabled PointerTarget; those further
            // out are not asked.
            if (isNearest && place.SceneObject.Get<PointerTarget>() is not { IsEnabled: true })
            {
                return false;
            }

            // Masks above a canvas that overrides its sorting don't count, as its content is drawn
            // apart from them. Groups above it still can, through BlocksPointerAt.
            if (canvas.OverridesSorting)
            {
                break;
            }

            isNearest = false;
        }

        return CanvasGroup.BlocksPointerAt(graphic.Transform);
    }

    /// <summary>
    /// An element scaled to 0 has no inverse matrix and so contains no point.
    /// </summary>
    private static bool Contains(RectTransform rect, Vector2 point) =>
        Matrix3x2.Invert(rect.ToSpace, out var toLocal) && rect.Rect.Contains(Vector2.Transform(point, toLocal));

    private Graphic? Find(Vector2 point, List<Graphic>? all)
    {
        Sort();
        for (var c = _canvases.Count - 1; c >= 0; c--)
        {
            // Its graphics are already among the entries of the canvas around it and would be
            // found twice.
            if (_canvases[c].IsPartOfAnother)
            {
                continue;
            }

            var entries = _canvases[c].Content.Entries;
            for (var i = entries.Length - 1; i >= 0; i--)
            {
                if (entries[i].Component is Graphic graphic && IsReachable(graphic, point))
                {
                    if (all is null)
                    {
                        return graphic;
                    }

                    all.Add(graphic);
                }
            }
        }

        // Reached when nothing was hit, but also after filling a list, so null says nothing about
        // what that list holds.
        return null;
    }

    private void Sort()
    {
        if (_sortedVersion != scenes.Version)
        {
            _sortedVersion = scenes.Version;
            // The numbering has to come before the sorting, which reads TreeIndex when two sorting
            // keys are equal. List.Sort isn't stable, so canvases that compare as equal could swap
            // places.
            Stage.Current.NumberTree();
            _canvases.Sort(static (a, b) =>
                a.SortingKey.CompareTo(b.SortingKey) is var order and not 0
                    ? order
                    : a.Transform.TreeIndex.CompareTo(b.Transform.TreeIndex));
        }
    }
}
