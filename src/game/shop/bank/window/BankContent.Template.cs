/*
 * Builds the groups in which a module's tiles stand: a plain row, or columns of two. Both ways end
 * in Build, which puts a BankContent and its list on the group, so the templates differ only in
 * layout and in the tiles they use.
 */
using Bank.View;
using Engine.Assets;
using Engine.Ui;

namespace Bank;

public partial class BankContent
{
    /// <summary>Large tiles in a row, or small ones in the same way.</summary>
    private static SceneObject BuildRow(string name, BundleListView list)
    {
        var row = Ui.New(name).Horizontal(BundleView.Gap);
        return Build(row, list);
    }

    /// <summary>Small tiles, two of them over each other.</summary>
    private static SceneObject BuildColumns(string name)
    {
        var columns = Ui.New(name);
        // PackColumns counts in cells of the small tile's size, so the list keeps its default
        // small template.
        columns.Element.Add(new PackColumns());
        return Build(columns, new BundleListView());
    }

    private static SceneObject Build(Ui group, BundleListView list)
    {
        // Links the list to the view, which needs it to spawn its tiles.
        group.Add<BankContent>()._bundles = group.Element.Add(list);
        return group;
    }

    [Template("Assets/GameAssets/UI/Bank/Bundles")]
    private static class Bundles
    {
        private static SceneObject Build() => BuildRow(nameof(Bundles), new BundleListView());
    }

    [Template("Assets/GameAssets/UI/Bank/Packs")]
    private static class Packs
    {
        private static SceneObject Build() => BuildColumns(nameof(Packs));
    }

    [Template("Assets/GameAssets/UI/Bank/Meals")]
    private static class Meals
    {
        /// <summary>
        /// Packs are drawn on large tiles here, so they stand in one row and not in columns.
        /// </summary>
        private static SceneObject Build() => BuildRow(nameof(Meals), new BundleListView { Small = LargeTile.Address });
    }
}
