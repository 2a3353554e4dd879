/*
 * Fades two lights of an object in or out: a pool on the ground, which hangs on the look itself,
 * and a shining copy of its picture, which hangs on the body. Both are found again by their name,
 * so lighting an object twice reuses them. New ones start with an alpha of 0, and Light raises it
 * to that of their colour.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Game.Expedition.Entities.Views;

namespace Game.Expedition.Entities.Reactions;

/// <summary>Shines, in a pool of light, or no longer does.</summary>
public sealed class Glow : Reaction
{
    private const string Name = "Glow";
    private const float TimeToFade = 0.18f;

    private static readonly Color s_onGround = Color.Parse("FFE27A");
    private static readonly Color s_onThing = Color.Parse("FFF3C04D");

    public bool IsOn { get; init; } = true;

    protected override Flow Play(EntityLook look, CancellationToken token)
    {
        if (IsOn)
        {
            Light(look.Transform.Find(Name) ?? AddPool(look), s_onGround);
            // Only this fade is returned to wait for; that of the pool takes just as long.
            return Light(look.Body.Find(Name) ?? AddShine(look), s_onThing).ToFlow(token);
        }

        PutOut(look.Transform.Find(Name));
        PutOut(look.Body.Find(Name));
        // Completed at once: the caller doesn't wait until the lights are out.
        return Flow.Completed;
    }

    private static ValueTween Light(Transform light, Color color) => light.SceneObject.Get<SpriteRenderer>()!.FadeTo(color.A, TimeToFade);

    /// <summary>
    /// Null stands for a light that isn't there, and nothing happens then.
    /// </summary>
    private static void PutOut(Transform? light)
    {
        if (light?.SceneObject.Get<SpriteRenderer>() is not { } sprite)
        {
            return;
        }

        // Another tap may have lit it again.
        sprite.FadeTo(0, TimeToFade).OnComplete(() =>
        {
            if (sprite.Color.A <= 0)
            {
                sprite.SceneObject.Destroy();
            }
        });
    }

    private static Transform AddPool(EntityLook look)
    {
        var light = new SceneObject(Name);
        var picture = PictureStore.Get("effects/glow");
        light.Add(new SpriteRenderer { Picture = picture, Color = s_onGround.WithAlpha(0), SortingOrder = -1 });

        // As a circle on the ground is seen from here.
        var size = look.Width * 1.5f * SpriteRenderer.UnitsInWorld / picture.Size.X;
        light.Transform.SetParent(look.Transform, keepWorldPlace: false);
        light.Transform.LocalPosition = look.Body.LocalPosition;
        // The size makes the picture one and a half times as wide as the object, so 3 for a width
        // of 2.
        light.Transform.LocalScale = new Vector3(size, size / 2, 1);
        // Swells by 12 percent and back without end; 0.56 is half of 1.12, so the proportions
        // stay.
        light.Transform.ScaleTo(new Vector3(size * 1.12f, size * 0.56f, 1), 0.7f).With(Ease.InOutSine).Repeat(-1, LoopType.Yoyo);
        return light.Transform;
    }

    /// <summary>The thing itself once more, as nothing but light.</summary>
    private static Transform AddShine(EntityLook look)
    {
        var shine = new SceneObject(Name);
        // Taken as it looks now; a later change of the body's picture isn't followed. A body
        // without a renderer gets a shine without a picture.
        var thing = look.Body.SceneObject.Get<SpriteRenderer>();
        shine.Add(new SpriteRenderer
        {
            Picture = thing?.Picture,
            FlipX = thing?.FlipX == true,
            Color = s_onThing.WithAlpha(0),
            Material = Material.Light,
            SortingOrder = 1,
        });
        // On the body, so that it is squeezed and leans along with it.
        shine.Transform.SetParent(look.Body, keepWorldPlace: false);
        return shine.Transform;
    }
}
