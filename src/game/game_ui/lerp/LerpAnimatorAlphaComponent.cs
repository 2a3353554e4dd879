using Core.Common.Extensions;
using Engine.Drawing;
using Engine.Ui;

namespace Game.Lerp;

/// <summary>Fades a flying object, on the canvas or on the map, and puts its sprites in order.</summary>
public sealed class LerpAnimatorAlphaComponent : Component, ILerpAnimatorAlpha
{
    public CanvasGroup? CanvasGroup { get; set; }

    public List<SpriteRenderer> SpriteRenderers { get; init; } = [];

    /// <summary>Finds both on the object itself where none are given.</summary>
    public bool AutoValidate { get; set; } = true;

    public void SetAlpha(float value)
    {
        if (CanvasGroup.IsAlive())
        {
            CanvasGroup.Alpha = value;
        }

        foreach (var sprite in SpriteRenderers)
        {
            if (sprite.IsAlive())
            {
                sprite.SetFade(value);
            }
        }
    }

    public void SetOrder(int order)
    {
        foreach (var sprite in SpriteRenderers)
        {
            if (sprite.IsAlive())
            {
                sprite.SortingOrder = order;
            }
        }
    }

    protected override void OnCreate()
    {
        if (!AutoValidate)
        {
            return;
        }

        CanvasGroup ??= SceneObject.Get<CanvasGroup>();
        if (SpriteRenderers.Count == 0)
        {
            SceneObject.GetAll(SpriteRenderers);
        }
    }
}
