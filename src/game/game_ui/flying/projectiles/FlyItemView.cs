/*
 * Shows one picture at its native size; SetIcon assigns the picture first because the size is
 * taken from it.
 */
using Core.Common.Extensions;
using Core.UI;
using Engine.Drawing;
using Engine.Ui;

namespace Game.FlyItems;

/// <summary>A view that is one icon.</summary>
public sealed class FlyItemView : UIComponent
{
    public required Image Icon { get; init; }

    public void SetIcon(Picture? picture)
    {
        Icon.Picture = picture;
        Icon.SetNativeSize();
    }

    public void SetAlpha(float alpha) => Icon.SetFade(alpha);
}
