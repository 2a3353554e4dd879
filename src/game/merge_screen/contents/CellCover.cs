using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Ui;

namespace Game.Merge.UI;

/// <summary>Lies over an item: fog or a net. It's there at once, and goes by growing, rising and fading.</summary>
public sealed class CellCover : Component
{
    private const float Duration = 0.45f;
    private const float Growth = 1.25f;

    private Tween? _leaving;

    public CanvasGroup Group { get; init; } = null!;

    /// <summary>How far it rises as it goes.</summary>
    public float Rise { get; init; }

    public required Picture Picture { get; init; }

    /// <summary>How it looks as it goes. What pales must be bright, or the ground turns it grey.</summary>
    public required Picture LeavingPicture { get; init; }

    public void Show() => Stand(isThere: true);

    public void Hide() => Stand(isThere: false);

    public void Leave()
    {
        SceneObject.Get<Image>()!.Picture = LeavingPicture;
        _leaving = new Sequence()
            .Append(SceneObject.Rect.SlideTo(new Vector2(0, Rise), Duration).With(Ease.OutQuad))
            .Join(Transform.ScaleTo(Growth, Duration).With(Ease.OutQuad))
            .Join(Group.FadeTo(0, Duration).With(Ease.InQuad))
            .OnComplete(Hide);
    }

    private void Stand(bool isThere)
    {
        _leaving?.Kill();
        SceneObject.Rect.AnchoredPosition = Vector2.Zero;
        Transform.LocalScale = Vector3.One;
        Group.Alpha = 1;
        SceneObject.Get<Image>()!.Picture = Picture;
        SceneObject.SetActive(isThere);
    }
}
