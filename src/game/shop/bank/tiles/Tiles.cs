using Engine.Assets;

namespace Bank.View;

/// <summary>Several things for money.</summary>
[Template(Address)]
internal static class LargeTile
{
    public const string Address = "Assets/GameAssets/UI/Bank/LargeTile";

    private static SceneObject Build() => BundleView.BuildLarge(nameof(LargeTile), isPaidInItems: false);
}

/// <summary>Something for coins.</summary>
[Template(Address)]
internal static class MealTile
{
    public const string Address = "Assets/GameAssets/UI/Bank/MealTile";

    private static SceneObject Build() => BundleView.BuildLarge(nameof(MealTile), isPaidInItems: true);
}

/// <summary>One thing for money.</summary>
[Template(Address)]
internal static class SmallTile
{
    public const string Address = "Assets/GameAssets/UI/Bank/SmallTile";

    private static SceneObject Build() => BundleView.BuildSmall(nameof(SmallTile));
}

/// <summary>Leads to all the rest.</summary>
[Template(Address)]
internal static class MoreTile
{
    public const string Address = "Assets/GameAssets/UI/Bank/MoreTile";

    private static SceneObject Build() => BundleView.BuildMore(nameof(MoreTile));
}
