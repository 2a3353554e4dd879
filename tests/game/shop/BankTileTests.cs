/*
 * Opens the bank on an energy tab filled with the test's own items, then checks what the tiles
 * show and what a purchase gives. The constructor writes the product, catalogue and bank configs
 * before it enters the map and taps through to the bank, so both tests begin with the tiles on
 * screen. The ids "boot" and "cellar" tie the three configs together and have to match in them,
 * while "lamp" is paid for with an item and stands only in the bank's own config.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Engine.Scenes;
using Engine.Ui;

/// <summary>Tiles as content describes them, all on the tab that usually sells energy.</summary>
public sealed class BankTileTests : MapFixture
{
    public BankTileTests()
    {
        Write("Common/Configs/ProductConfig", """
            { "$type": "ProductConfig", "currency": "Common/Items/Coin", "configuration": { "products": [
              { "id": "boot", "packs": ["10 Energy", "500 Coin"], "discount": 20 },
              { "id": "cellar", "packs": ["1 Coin", "2 Energy", "3 MetaEnergy", "4 Scissors", { "$type": "UnlimitedPack", "reference": "Common/Items/Energy", "period": 3600 }] }
            ] } }
            """);
        Write("Common/Configs/StoreCatalogue", """
            { "$type": "StoreCatalogue", "products": [{ "id": "boot", "name": "bank.coins1", "usd": 4.99 }, { "id": "cellar", "name": "bank.cellar", "usd": 9.99 }] }
            """);
        Write("Common/Configs/BankConfig", """
            { "$type": "BankConfig", "data": [{
              "id": "energy", "enabled": true, "bundleContentContainer": "UI/Bank/Bundles", "packContentContainer": "UI/Bank/Packs",
              "items": [
                { "$type": "BankProductItem", "id": "boot", "type": "Pack", "title": "boot", "icon": "Test/Flag", "sale": "Best, Moar", "productID": "boot" },
                { "$type": "BankProductItem", "id": "cellar", "type": "Custom", "bundleAsset": "UI/Bank/LargeTile", "title": "cellar", "sale": "Best, Sale", "productID": "cellar" },
                { "$type": "BankConsumableItem", "id": "lamp", "title": "lamp", "icon": "items/coin", "price": "7 MetaEnergy", "rewards": ["30 Energy"] }
              ],
              "foldedBank": [{ "bundles": ["cellar", "lamp"], "packs": ["boot"] }], "unfoldedBank": [{}]
            }] }
            """);
        Enter("www", "wZw", "www");
        Host.Tap("Energy/More");
        Host.Seconds(2);
    }

    [Fact]
    public void Each_tile_says_itself_what_it_gives_and_takes()
    {
        Assert.True(Host.Shows("$4.99") && Host.Shows("$9.99"));
        Assert.Null(Host.TryFind("boot/Buy/Items"));
        Assert.Null(Host.TryFind("lamp/Buy/Money"));
        Assert.Equal("MetaEnergy", Host.Find("lamp/Buy/Items/Price/Icon").Get<ItemView>()!.Item!.AssetName);
        // Boot holds 10 Energy and 500 Coin, and it is the coins that its tile counts.
        Assert.Equal("500", Host.Find("boot/Count").Get<Engine.Text.Label>()!.Text);
        // The packs lie in rows, so the children of the rows are summed; cellar has five packs.
        Assert.Equal(5, Host.Find("cellar/Packs").Transform.Children.Sum(row => row.Children.Count));
        // The hour is the UnlimitedPack's period of 3600 seconds, and the 20% is boot's discount.
        Assert.True(Host.Shows("1 h") && Host.Shows("20% more"));
        Assert.Null(Host.TryFind("boot/Badges/Best"));
        Assert.Null(Host.TryFind("cellar/Badges/Sale"));
        Assert.NotNull(Host.TryFind("boot/Picture/Flag"));
    }

    [Fact]
    public void Whatever_was_bought_is_seen_before_it_is_taken()
    {
        Host.Tap("cellar/Buy");
        // The store's question needs these frames to come up before it can be answered.
        Host.Frames(2);
        Host.Services.Answer(1);
        Host.Seconds(2);
        // Four rewards are shown for cellar's five packs.
        Assert.Equal(4, Host.Find("BankRewardPopup/Body/Rewards").Transform.Children.Count);
        Assert.True(Host.Shows("x1") && Host.Shows("1 h"));
        Host.Tap("BankRewardPopup/Body/Take");
        Host.Seconds(3);
        Assert.Null(Host.TryFind("BankRewardPopup"));
        Assert.False(Get<ItemManager>().Get<UnlimitedPack>(Get<Game.Items.ItemConfig>().Energy).Empty);
    }

    /// <summary>
    /// Boot's icon "Test/Flag" leads to this template, and the name given in Build is what
    /// "boot/Picture/Flag" finds.
    /// </summary>
    [Template("Assets/GameAssets/Test/Flag")]
    private static class Flag
    {
        private static SceneObject Build() => Ui.New("Flag").Fill().Icon("items/coin");
    }
}
