using Engine.Loop;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Keeps all layouts up to date: once a frame, before drawing, whatever has been marked dirty.</summary>
public sealed class Layouts(LoadedScenes scenes)
{
    // Layouts that change each other's sizes settle after a round or two; this ends a quarrel.
    private const int MostRounds = 8;

    private readonly List<LayoutGroup> _groups = [];
    private readonly HashSet<RectTransform> _dirty = [];
    private readonly List<RectTransform> _round = [];
    private RectTransform? _current;
    private int _seenVersion = -1;

    /// <summary>The layouts of the running game.</summary>
    public static Layouts Current => GameLoop.Current.Layouts;

    /// <summary>An object's content or size has changed: before the next drawing, the layouts around it follow.</summary>
    public static void MarkDirty(Transform transform)
    {
        if (transform is RectTransform rect)
        {
            Current.Add(rect);
        }
    }

    /// <summary>Works out the layout of an object, and of all that it is made of, now.</summary>
    public static void ForceRebuild(RectTransform rect) => Current.Build(rect);

    internal void Add(LayoutGroup group) => _groups.Add(group);

    internal void Remove(LayoutGroup group) => _groups.Remove(group);

    /// <summary>Works out all dirty layouts now instead of before the next drawing.</summary>
    public void Rebuild()
    {
        // Asked for by something that a layout has moved, it comes with the next round.
        if (_current is not null)
        {
            return;
        }

        if (_seenVersion != scenes.Version)
        {
            _seenVersion = scenes.Version;
            FindChangedGroups();
        }

        for (var round = 0; _dirty.Count > 0 && round < MostRounds; round++)
        {
            _round.Clear();
            _round.AddRange(_dirty);
            _dirty.Clear();
            foreach (var root in _round)
            {
                if (root.SceneObject.IsActive)
                {
                    Build(root);
                }
            }
        }

        _dirty.Clear();
    }

    private static RectTransform RootOf(RectTransform rect)
    {
        while (rect.Parent is RectTransform parent
            && parent.SceneObject.Get<LayoutGroup>() is { IsEnabled: true }
            && !LayoutElement.IgnoresLayouts(rect))
        {
            rect = parent;
        }

        return rect;
    }

    private static void Measure(RectTransform rect, Axis axis)
    {
        if (rect.SceneObject.Get<LayoutGroup>() is { IsEnabled: true } group)
        {
            group.RefreshItems();
            for (var i = 0; i < group.Items.Count; i++)
            {
                Measure(group.Items[i], axis);
            }
        }

        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ILayoutElement element && components[i].IsEnabled)
            {
                element.Measure(axis);
            }
        }
    }

    private static void Arrange(RectTransform rect, Axis axis, bool isDriven)
    {
        if (!isDriven && rect.SceneObject.Get<ContentFitter>() is { IsEnabled: true } fitter)
        {
            fitter.Arrange(axis);
        }

        if (rect.SceneObject.Get<LayoutGroup>() is not { IsEnabled: true } group)
        {
            return;
        }

        group.Arrange(axis);
        for (var i = 0; i < group.Items.Count; i++)
        {
            Arrange(group.Items[i], axis, isDriven: true);
        }
    }

    private void Add(RectTransform rect)
    {
        var root = RootOf(rect);
        if (!ReferenceEquals(root, _current))
        {
            _dirty.Add(root);
        }
    }

    private void FindChangedGroups()
    {
        foreach (var group in _groups)
        {
            if (group.RefreshItems())
            {
                group.MarkDirty();
            }
        }
    }

    private void Build(RectTransform root)
    {
        var outer = _current;
        _current = root;
        try
        {
            Measure(root, Axis.Horizontal);
            Arrange(root, Axis.Horizontal, isDriven: false);
            Measure(root, Axis.Vertical);
            Arrange(root, Axis.Vertical, isDriven: false);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        finally
        {
            _current = outer;
        }
    }
}
