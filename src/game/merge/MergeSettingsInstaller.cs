/*
 * Ties each config type to the asset path that it is loaded from, and adds two item providers.
 * Classes of the board take the configs by injection, as MergeBoardManager does with
 * BoostersConfig, so a path must change here when its asset moves.
 */
using Core.Common;
using Game.Boosters;
using Game.Inventory;
using Game.Kovra;
using Game.Merge.Configs;

namespace Game.Merge;

/// <summary>Binds what all merge boards share, for the whole application.</summary>
public sealed class MergeSettingsInstaller : Installer
{
    public override void Install()
    {
        Container.AddConfig<LootboxGlobalConfig>("Merge/Lootboxes");
        Container.AddConfig<BoostersConfig>("Merge/Boosters");
        Container.AddConfig<MergeInventoryConfig>("Merge/Inventory");
        Container.AddConfig<MergeHintConfig>("Merge/Hints");
        Container.AddConfig<BoardCellAnimConfig>("Merge/CellMotion");
        Container.AddConfig<ViewRequirements>("Common/Configs/ViewRequirements");
        Container.Add<BoostersItemProvider>().Eager();
        Container.Add<MergeItemProviders>().Eager();
    }
}
