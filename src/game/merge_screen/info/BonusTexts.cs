using Core.Items;

namespace Game.Merge.UI;

/// <summary>What is said about items that are used up for something else. Each text takes the amount.</summary>
internal static class BonusTexts
{
    public static string? Describe(PlayerItems items, ItemReference gift) =>
        NameOf(items, gift) is { } name ? $"ui.merge.bonusitem.tooltip.{name}.info.tip" : null;

    /// <summary>For one that is selected already.</summary>
    public static string? Offer(PlayerItems items, ItemReference gift) =>
        NameOf(items, gift) is { } name ? $"ui.merge.bonusitem.again.{name}" : null;

    private static string? NameOf(PlayerItems items, ItemReference gift) =>
        gift.Equals(items.Energy) ? "energy"
        : gift.Equals(items.Coin) ? "coin"
        : gift.Equals(items.Experience) ? "xp"
        : null;
}
