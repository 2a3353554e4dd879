using System.Numerics;
using Core.Audio;
using Engine.Drawing;
using Engine.Ui;
using Game.Lerp;

namespace Game.FlyItems;

/// <summary>A projectile that shows an icon, on the canvas or on the map.</summary>
public sealed class UIFlyItem : Component, IFlyItem
{
    /// <summary>The part that one sees.</summary>
    public required Transform View { get; init; }

    public LerpAnimatorAlphaComponent? Alpha { get; init; }

    public SpriteRenderer? SpriteIcon { get; init; }

    public Image? ImageIcon { get; init; }

    public AudioReference? FlySound { get; init; }

    public void OnFlyStart() => Alpha?.SetAlpha(0);

    public void SetOrder(int order) => Alpha?.SetOrder(order);

    public Vector3 GetVisualCenter() => Transform.Position - View.Position;

    public void SetIcon(Picture? icon)
    {
        SpriteIcon?.Picture = icon;
        ImageIcon?.Picture = icon;
    }
}
