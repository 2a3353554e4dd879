/*
 * Places an icon at a given position, lets it swell and shrink, and then hides it. Each call of
 * Show ends the run before it, so a single object serves for all items.
 */
using System.Numerics;
using Core.Items;
using Engine.Motion;
using Engine.Ui;

namespace Game.Merge.UI;

/// <summary>Shows for a moment, at the closet, which item has gone in.</summary>
public sealed class InventoryGlow : Component
{
    private Tween? _hiding;

    public Image Icon { get; init; } = null!;

    /// <summary>Seconds.</summary>
    public float Duration { get; init; } = 0.8f;

    /// <summary>Without a place or an item it hides.</summary>
    public void Show(Vector3? position, ItemReference? reference)
    {
        // Has to come before the object is activated: the old run's completion hides it, and would
        // hide the new glow.
        _hiding?.Kill(complete: true);
        if (position is not { } place || reference is null)
        {
            SceneObject.SetActive(false);
            return;
        }

        Transform.Position = place;
        SceneObject.SetActive(true);
        // Not awaited, so the motion begins while the icon may still be loading.
        ShowIcon(reference).SafeForget();
        Transform.LocalScale = Vector3.One;
        // With 0.8 seconds, it grows for 0.2 and shrinks for 0.6.
        _hiding = new Sequence()
            .Append(Transform.ScaleTo(1.2f, Duration * 0.25f).With(Ease.OutBack))
            .Append(Transform.ScaleTo(0.4f, Duration * 0.75f).With(Ease.InBack))
            .OnComplete(() => SceneObject.SetActive(false))
            .LiveWith(this);
    }

    private async Flow ShowIcon(ItemReference reference) => Icon.Picture = await reference.LoadItemIcon();
}
