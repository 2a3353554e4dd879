using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Game.Expedition.Entities.Views;

namespace Game.Expedition.Entities.Reactions;

/// <summary>Stands in a pool of light, or no longer does.</summary>
public sealed class Glow : Reaction
{
    private const string Name = "Glow";

    public bool IsOn { get; init; } = true;

    protected override Flow Play(EntityLook look, CancellationToken token)
    {
        var light = (look.Transform.Find(Name) ?? Add(look)).SceneObject.Get<SpriteRenderer>()!;
        return light.FadeTo(IsOn ? 1 : 0, 0.18f).ToFlow(token);
    }

    private static Transform Add(EntityLook look)
    {
        var light = new SceneObject(Name);
        var sprite = light.Add<SpriteRenderer>();
        sprite.Picture = PictureStore.Get("effects/glow");
        sprite.Color = Color.Parse("FFE27A00");
        sprite.SortingOrder = -1;

        // As a circle on the ground is seen from here.
        var size = look.Width * 1.5f * SpriteRenderer.UnitsInWorld / sprite.Picture.Size.X;
        light.Transform.SetParent(look.Transform, keepWorldPlace: false);
        light.Transform.LocalPosition = look.Body.LocalPosition;
        light.Transform.LocalScale = new Vector3(size, size / 2, 1);
        light.Transform.ScaleTo(new Vector3(size * 1.12f, size * 0.56f, 1), 0.7f).With(Ease.InOutSine).Repeat(-1, LoopType.Yoyo);
        return light.Transform;
    }
}
