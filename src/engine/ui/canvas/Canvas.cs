using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Draws the graphics of its object and of all below it. Without a parent it fills the window, whatever the window's
/// size; within another canvas it is a part of that, unless it overrides its sorting.
/// </summary>
public sealed class Canvas : Component, IStageItem
{
    private readonly CanvasContent _content;
    private SortingKey _sortingKey = new(SortingLayer.UI, 0);
    private bool _overridesSorting;
    private bool _hangsInWindow;

    /// <summary>Makes a canvas that still has to be added to an object.</summary>
    public Canvas() => _content = new CanvasContent(this);

    /// <summary>Lies where its own layer and order say, not where the canvas around it does.</summary>
    public bool OverridesSorting
    {
        get => _overridesSorting;
        set
        {
            if (_overridesSorting != value)
            {
                _overridesSorting = value;
                TellOrderChange();
            }
        }
    }

    /// <summary>The named layer in which it lies.</summary>
    public SortingLayer SortingLayer
    {
        get => _sortingKey.Layer;
        set => SortingKey = _sortingKey with { Layer = value };
    }

    /// <summary>Its place within the layer; higher lies on top.</summary>
    public int SortingOrder
    {
        get => _sortingKey.Order;
        set => SortingKey = _sortingKey with { Order = value };
    }

    /// <inheritdoc/>
    public SortingKey SortingKey
    {
        get => _sortingKey;
        set
        {
            if (_sortingKey != value)
            {
                _sortingKey = value;
                TellOrderChange();
            }
        }
    }

    /// <summary>True while it is drawn as a part of the canvas around it.</summary>
    internal bool IsPartOfAnother => !_overridesSorting && Transform.Parent?.SceneObject.GetInParents<Canvas>() is not null;

    internal CanvasContent Content => _content;

    /// <inheritdoc/>
    public void Draw(Painter painter)
    {
        if (!IsPartOfAnother)
        {
            _content.Draw(painter);
        }
    }

    /// <inheritdoc/>
    protected override void OnCreate() => HangInWindow();

    /// <inheritdoc/>
    protected override void OnParentChange() => HangInWindow();

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        Screen.Resized += FillWindow;
        FillWindow();
        Canvases.Current.Add(this);
        Stage.Current.Add(this);
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        Screen.Resized -= FillWindow;
        Canvases.Current.Remove(this);
        Stage.Current.Remove(this);
    }

    private void HangInWindow()
    {
        if (_hangsInWindow != Transform.Parent is null)
        {
            _hangsInWindow = !_hangsInWindow;
            Transform.SetSpace(_hangsInWindow ? CanvasSpace.Instance : null);
            FillWindow();
        }
    }

    private void FillWindow()
    {
        if (_hangsInWindow)
        {
            var rect = SceneObject.Rect;
            rect.Pivot = new Vector2(0.5f);
            rect.SizeDelta = CanvasSpace.Size;
            rect.AnchoredPosition = Vector2.Zero;
        }
    }

    private void TellOrderChange()
    {
        if (SceneObject is { IsActive: true })
        {
            SceneObject.TellOrderChange();
        }
    }
}
