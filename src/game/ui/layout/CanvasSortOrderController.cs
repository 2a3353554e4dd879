using Engine.Ui;

namespace Core.UI.Components;

/// <summary>Sorts a canvas by its distance from the nearest such canvas above, so that a whole stack can be raised at once.</summary>
public sealed class CanvasSortOrderController : Component, ILateUpdate
{
    private int _order;
    private Canvas _canvas = null!;
    private CanvasSortOrderController? _parent;

    /// <summary>Counts from 0, whatever lies above.</summary>
    public bool IsRoot { get; set; }

    /// <summary>The place that the canvas has among all.</summary>
    public int Order => IsRoot ? _order : (_parent?.Order ?? 0) + _order;

    /// <summary>Takes effect at the end of the frame.</summary>
    public void SetOrder(int order) => _order = order;

    void ILateUpdate.LateUpdate() => Sort();

    protected override void OnCreate()
    {
        _canvas = SceneObject.GetOrAdd<Canvas>();
        _parent = IsRoot ? null : Transform.Parent?.SceneObject.GetInParents<CanvasSortOrderController>();
    }

    protected override void OnStart() => Sort();

    private void Sort()
    {
        _canvas.OverridesSorting = true;
        _canvas.SortingOrder = Order;
    }
}
