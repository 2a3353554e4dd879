/*
 * Builds the objects that carry a UIFlyItem and hands it the parts to work with: transform, alpha
 * and icon. OnCanvas makes one flat element with an Image, OverMap a root with two nested children
 * and a SpriteRenderer. Both derive their measures from Size, which keeps the two alike.
 */
using Engine.Drawing;
using Engine.Ui;
using Game.Effects.View;
using Game.Lerp;

namespace Game.FlyItems.Looks;

/// <summary>Builds projectiles that look alike on the canvas and over the map. They fly above windows.</summary>
internal static class ProjectileBuilder
{
    private const float Size = 116;
    private const int Order = 1;

    public static SceneObject OnCanvas(string name, string? picture = null, SortingLayer layer = SortingLayer.UIForeground)
    {
        var projectile = Ui.New(name).Size(Size, Size).Canvas(layer, Order).Alpha(0).Untouchable();
        var image = projectile.Add<Image>();
        image.KeepsAspect = true;
        // Without a name the image starts empty.
        image.Picture = picture is null ? null : PictureStore.Get(picture);
        projectile.Element.Add(new UIFlyItem
        {
            View = projectile.Element.Transform,
            Alpha = projectile.Add<LerpAnimatorAlphaComponent>(),
            ImageIcon = image,
        });
        return projectile;
    }

    public static SceneObject OverMap(string name)
    {
        var projectile = new SceneObject(name);
        var view = Child(projectile, "View");
        // Takes only the scale, and CanvasSizeFollower replaces the target's with that of the
        // canvas. It sits on a child so that the root's own scale stays free for the flight.
        view.Add(new CanvasSizeFollower { Position = false, Rotation = false });

        // Icons stand on their lower edge; what flies should turn and land around its middle.
        var icon = Child(view, "Icon").Add(new SpriteRenderer { SortingLayer = SortingLayer.UIForeground });
        icon.PictureUnits = 128 / Size;
        // The offset is -49 / (128 / 116), about -44.4, and grows in proportion to Size.
        // PictureUnits must be set before, as it is read here.
        icon.Transform.LocalPosition = new System.Numerics.Vector3(0, (64 - 113) / icon.PictureUnits, 0);
        // View is the root, which the flight moves, and not the child of that name, whose scale
        // the follower sets.
        projectile.Add(new UIFlyItem
        {
            View = projectile.Transform,
            Alpha = projectile.Add(new LerpAnimatorAlphaComponent { SpriteRenderers = [icon] }),
            SpriteIcon = icon,
        });
        return projectile;
    }

    private static SceneObject Child(SceneObject parent, string name)
    {
        var child = new SceneObject(name);
        child.Transform.SetParent(parent.Transform);
        return child;
    }
}
