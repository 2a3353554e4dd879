using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Ui;

namespace Game.Demo;

/// <summary>A picture that can be dragged onto the island. Another one then appears in its place.</summary>
public sealed class Ware : Component, IBeginDrag, IDrag, IEndDrag
{
    // Where things stand, seen from the middle of their picture.
    private static readonly Vector3 s_foot = new(0, -49, 0);

    private Canvas? _lifted;

    [Inject]
    private Harbour Harbour { get; set; } = null!;

    // A canvas of its own lifts it out of the list. Without a PointerTarget, the finger finds what lies below.
    public void OnBeginDrag(PointerEvent pointer)
    {
        _lifted = SceneObject.Add(new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.UIForeground });
        Transform.ScaleTo(1.12f, 0.09f);
    }

    // Canvas and map share one world.
    public void OnDrag(PointerEvent pointer) => Transform.Position = pointer.WorldPosition;

    public void OnEndDrag(PointerEvent pointer)
    {
        var place = Transform.ToWorldPoint(s_foot);
        if (pointer.Under is null && Harbour.TryPut(SceneObject.Get<Image>()!.Picture!.Name, new Vector2(place.X, place.Y)))
        {
            SceneObject.Rect.AnchoredPosition = Vector2.Zero;
            Transform.LocalScale = Vector3.Zero;
        }

        Transform.ScaleTo(1, 0.2f).With(Ease.OutBack);
        SceneObject.Rect.SlideTo(Vector2.Zero, 0.2f).OnComplete(() => _lifted?.Destroy());
    }
}
