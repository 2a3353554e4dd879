using Core.UI.Components;
using Engine.Ui;
using Game.Boosters;
using Game.Boosters.UI;
using Game.Look;
using Game.Merge.UI;

namespace Game.UI;

/// <summary>What lies around the board: the player's counters, the lootboxes that wait, and the tools.</summary>
public sealed partial class MergeScreen
{
    private static void BuildCounters(Ui front, Ui page, MergeScreen screen)
    {
        // Along the upper edge of the screen, whatever its shape: there no window covers them.
        LevelWidget.Build(Put(front, "Level", 20, -2, 274, 84));
        var (energy, coins, oil) = (Put(front, "Energy", 322, 16, 170, 48), Put(front, "Coins", 518, 16, 170, 48), Put(front, "Oil", 714, 16, 130, 48));
        RechargeableWidget.Build(energy, items => items.Energy, "items/energy", screen.OpenEnergyBank);
        Widget.BuildCounter(coins, items => items.Coin, "items/coin", screen.OpenBank);
        Widget.BuildCounter(oil, items => items.MetaEnergy, "items/lantern_oil");
        screen._oil = oil;

        // A little shorter than on the map, so that the day's orders find their place.
        energy.Size(170 * Sizes.Unit, Sizes.PillHeight);
        coins.Size(170 * Sizes.Unit, Sizes.PillHeight);
        oil.Size(130 * Sizes.Unit, Sizes.PillHeight);
        var lootboxes = PutRight(page, "Lootboxes", 34, 636, 104, 108);
        LootboxWidget.Build(lootboxes, screen.AddLootboxToField, 104 * Sizes.Unit);
        lootboxes.Add<Anchor>().SetId(LOOTBOX_UI_ANCHOR);
        BoosterWidget.Build(PutRight(page, "Scissors", 34, 506, 104, 108), BoosterType.Scissors, "items/scissors", 104 * Sizes.Unit);
    }
}
