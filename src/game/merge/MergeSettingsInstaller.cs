using Engine.Assets;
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
        AddConfig<LootboxGlobalConfig>("Merge/Lootboxes");
        AddConfig<BoostersConfig>("Merge/Boosters");
        AddConfig<MergeInventoryConfig>("Merge/Inventory");
        AddConfig<MergeHintConfig>("Merge/Hints");
        AddConfig<BoardCellAnimConfig>("Merge/CellMotion");
        Container.Add<BoostersItemProvider>().Eager();
        Container.Add<MergeItemProviders>().Eager();
    }

    private void AddConfig<T>(string address)
        where T : ConfigAsset
    {
        if (AssetStore.Current.LoadNow<T>(address) is { } config)
        {
            Container.AddInstance(config);
        }
    }
}
