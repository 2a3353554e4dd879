using System.Numerics;
using Core.Items;
using Engine.Motion;
using Engine.Ui;
using Game.Merge.Data;

namespace Game.UI;

/// <summary>The item under the player's finger.</summary>
public sealed partial class MergeDragItem : Component
{
    private const float ScaleTime = 0.09f;

    private IDisposable? _attention;
    private Tween? _scaleTween;
    private RectTransform _root = null!;
    private Image _icon = null!;

    /// <summary>How much larger the item is while it is held.</summary>
    public float ScaleMagnitude { get; init; } = 1.12f;

    [Inject]
    private Attention Attention { get; set; } = null!;

    /// <summary>Where it stands, as a cell's item stands in its cell.</summary>
    public Vector3 Position => _root.Position;

    public void BeginDragItem(MergeItemRecord itemRecord, Vector3 worldPosition)
    {
        SetItem(itemRecord);
        MoveDragItem(worldPosition);
        _scaleTween?.Kill();
        _root.LocalScale = Vector3.One;
        _scaleTween = _root.ScaleTo(ScaleMagnitude, ScaleTime).With(Ease.OutQuad);
    }

    public void MoveDragItem(Vector3 worldPosition) => Transform.Position = worldPosition;

    /// <summary>Hides it where it is; the place can still be asked for.</summary>
    public void EndDragItem()
    {
        _scaleTween?.Kill();
        _root.LocalScale = Vector3.One;
        SetItem(null);
    }

    public void SetItem(MergeItemRecord? itemRecord)
    {
        SceneObject.SetActive(itemRecord is not null);
        ShowIcon(itemRecord?.Reference).SafeForget();
    }

    protected override void OnEnable() => _attention = Attention.Hold(isLasting: true);

    protected override void OnDisable() => _attention?.Dispose();

    private async Flow ShowIcon(ItemReference? reference) =>
        _icon.Picture = reference is null ? null : await reference.LoadItemIcon();
}
