using Bank.View;
using Core.Localization;
using Engine.Assets;
using Engine.Files;
using Engine.Motion;
using Engine.Scenes;
using Engine.Ui;
using Game.Look;

/// <summary>A shop with all that content can say of its tiles.</summary>
internal static class CrowdedShop
{
    private const string Products = """
        { "$type": "ProductConfig", "currency": "Common/Items/Coin", "configuration": { "products": [
          { "id": "lantern.isles.coins1", "usd": 0.99, "packs": ["10 Energy", "500 Coin"], "discount": 20 },
          { "id": "lantern.isles.coins2", "usd": 2.99, "packs": [{ "$type": "UnlimitedPack", "reference": "Common/Items/Energy", "period": 3600 }], "discount": 10 },
          { "id": "lantern.isles.coins3", "usd": 4.99, "packs": ["3000 Coin", "5 Pots1", "5 Bakes1"], "discount": 20 },
          { "id": "lantern.isles.picnic", "usd": 1.99, "discount": 40, "packs": [
            "1200 Coin", "100 Energy", "70 MetaEnergy", "10 Scissors", { "$type": "UnlimitedPack", "reference": "Common/Items/Energy", "period": 3600 }] },
          { "id": "lantern.isles.cellar", "usd": 9.99, "discount": 50, "packs": [
            "7000 Coin", "200 Energy", "100 MetaEnergy", "10 Scissors", "2 Pots3", "3 Bakes3", "1 Garden3", { "$type": "PermanentPack", "reference": "Common/Items/ReefLens", "status": "Acquired, Obtained" }] }
        ] } }
        """;

    private const string Shelves = """
        { "$type": "BankConfig", "data": [
          { "id": "coin", "analyticsId": "bank", "enabled": true, "bundleContentContainer": "UI/Bank/Bundles", "packContentContainer": "UI/Bank/Packs",
            "items": [
              { "$type": "BankProductItem", "id": "picnic", "title": "bank.picnic", "icon": "shop/picnic", "sale": "Sale, Popular", "productID": "lantern.isles.picnic" },
              { "$type": "BankProductItem", "id": "cellar", "title": "bank.cellar", "icon": "shop/cellar", "sale": "Best, Popular, Sale", "special": true, "productID": "lantern.isles.cellar" },
              { "$type": "BankProductItem", "id": "boot", "type": "Custom", "bundleAsset": "UI/Bank/WideTile", "title": "bank.coins3", "icon": "UI/Bank/BusyBoot", "sale": "Moar", "productID": "lantern.isles.coins3" },
              { "$type": "BankConsumableItem", "id": "feast", "title": "bank.feast", "icon": "shop/feast", "sale": "Best, Popular", "price": "20 Energy", "rewards": ["100 Coin"] },
              { "$type": "BankProductItem", "id": "coins1", "type": "Pack", "title": "bank.coins1", "icon": "shop/coins_few", "sale": "Best, Popular, Sale", "productID": "lantern.isles.coins1" },
              { "$type": "BankProductItem", "id": "coins2", "type": "Pack", "title": "bank.coins2", "icon": "shop/coins_sock", "sale": "Moar", "productID": "lantern.isles.coins2" },
              { "$type": "BankConsumableItem", "id": "snack", "type": "Pack", "title": "bank.snack", "icon": "UI/Bank/BusyBoot", "sale": "Best, Popular", "price": "20 Coin", "rewards": ["30 Energy"] }
            ],
            "foldedBank": [{ "id": "all", "hasMoar": true, "bundles": ["picnic", "cellar"], "packs": ["coins1"] }],
            "unfoldedBank": [{ "id": "all", "bundles": ["boot", "feast", "coins1", "coins2", "snack"] }] },
          { "id": "energy", "analyticsId": "bank_energy", "enabled": true, "bundleContentContainer": "UI/Bank/Bundles", "packContentContainer": "UI/Bank/Meals",
            "items": [
              { "$type": "BankConsumableItem", "id": "snack", "type": "Pack", "title": "bank.snack", "icon": "shop/snack", "price": "20 Coin", "rewards": ["30 Energy"] },
              { "$type": "BankProductItem", "id": "coins1", "type": "Pack", "title": "bank.coins1", "icon": "shop/coins_few", "productID": "lantern.isles.coins1" },
              { "$type": "BankConsumableItem", "id": "feast", "type": "Pack", "title": "bank.feast", "icon": "shop/feast", "price": "20 MetaEnergy", "rewards": ["100 Energy"] }
            ],
            "foldedBank": [{ "id": "all", "packs": ["snack", "coins1", "feast"] }],
            "unfoldedBank": [{ "id": "all" }] }
        ] }
        """;

    public static void Save(string folder, int width, int height, Locale locale)
    {
        var content = Directory.CreateTempSubdirectory("crowded-shop-").FullName;
        SafeFile.Write(Path.Combine(content, "Common/Configs/ProductConfig.json"), Products);
        SafeFile.Write(Path.Combine(content, "Common/Configs/BankConfig.json"), Shelves);
        using var game = NewGame.AtReef(locale, width, height, () => AssetStore.Current.AddFolder(content));
        game.Tap("Coins/More");
        SavePicture("folded");
        game.Tap("bank.more");
        SavePicture("unfolded");
        game.Tap("energy/Closed");
        SavePicture("energy");
        game.Tap("coin/Closed");
        game.Seconds(1);
        game.Tap("bank.cellar/Buy");
        game.Frames(2);
        game.Services.Answer(1);
        game.Seconds(1);
        SavePicture("reward");
        Directory.Delete(content, recursive: true);

        void SavePicture(string name)
        {
            game.Seconds(1);
            game.SavePicture(Path.Combine(folder, $"bank_crowded_{name}_{width}x{height}_{locale}.png"));
        }
    }

    /// <summary>A picture that never rests.</summary>
    [Template("Assets/GameAssets/UI/Bank/BusyBoot")]
    private static class BusyBoot
    {
        private static SceneObject Build()
        {
            var icon = Ui.New("BusyBoot").Fill().Icon("shop/coins_boot").Untouchable();
            icon.Add<Animator>().State("Hopping", 1, s => s.Rotate(icon, -12, 12, Ease.InOutSine), loop: true);
            return icon;
        }
    }

    /// <summary>A tile that was drawn for one thing.</summary>
    [Template("Assets/GameAssets/UI/Bank/WideTile")]
    private static class WideTile
    {
        private static SceneObject Build()
        {
            var tile = BundleView.Begin("WideTile", BundleView.LargeWidth * 1.3f, BundleView.Height, out var view);
            view.AddIcon(tile.Child("Picture").Anchor(0.5f, 0.62f).Size(420, 420));
            view.AddTitle(tile, Sizes.Heading, 56 * Sizes.Unit);
            view.AddPrice(tile, 300 * Sizes.Unit, 66 * Sizes.Unit, 20 * Sizes.Unit);
            view.AddBadges(tile, 1);
            return view.SceneObject;
        }
    }
}
