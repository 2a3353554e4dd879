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
        LevelWidget.Build(Put(front, "Level", 20, 4, 274, 84));
        RechargeableWidget.Build(Put(front, "Energy", 398, 22, 190, 48), items => items.Energy, "items/energy", screen.OpenEnergyBank);
        Widget.BuildCounter(Put(front, "Coins", 642, 22, 190, 48), items => items.Coin, "items/coin", screen.OpenBank);
        screen._oil = PutRight(page, "Oil", 34, 106, 120, 48);
        Widget.BuildCounter(new Ui(screen._oil), items => items.MetaEnergy, "items/lantern_oil");
        var lootboxes = PutRight(page, "Lootboxes", 34, 636, 104, 108);
        LootboxWidget.Build(lootboxes, screen.AddLootboxToField, 104 * Sizes.Unit);
        lootboxes.Add<Anchor>().SetId(LOOTBOX_UI_ANCHOR);
        BoosterWidget.Build(PutRight(page, "Scissors", 34, 506, 104, 108), BoosterType.Scissors, "items/scissors", 104 * Sizes.Unit);
    }
}
