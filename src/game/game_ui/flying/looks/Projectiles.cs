/*
 * Registers flying objects as templates under asset paths, each static class pairing a path with a
 * Build method that hands its name to ProjectileBuilder. WorldProjectile is built over the map and
 * the others on the canvas; the fireflies add an effect, and FireflyOverlay also asks for the
 * UIOverlay sorting layer.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Game.FlyItems.Looks;

[Template("Assets/GameAssets/Projectiles/UIProjectile")]
internal static class UIProjectile
{
    private static SceneObject Build() => ProjectileBuilder.OnCanvas("UIProjectile");
}

[Template("Assets/GameAssets/Projectiles/WorldProjectile")]
internal static class WorldProjectile
{
    private static SceneObject Build() => ProjectileBuilder.OverMap("WorldProjectile");
}

/// <summary>Shows the way to something.</summary>
[Template("Assets/GameAssets/Projectiles/Firefly")]
internal static class Firefly
{
    private static SceneObject Build() => ProjectileBuilder.OnCanvas("Firefly", "effects/firefly");
}

/// <summary>The same above the veil of a tutorial.</summary>
[Template("Assets/GameAssets/Projectiles/FireflyOverlay")]
internal static class FireflyOverlay
{
    private static SceneObject Build() =>
        ProjectileBuilder.OnCanvas("FireflyOverlay", "effects/firefly", SortingLayer.UIOverlay);
}
