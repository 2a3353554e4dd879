/*
 * Builds the whole tree of the merge screen in code and hands its parts to the fields that the
 * rest of the class works with. The background and the front are separate children, because the
 * motion of the screen scales and fades only the front. Inside the front, a room holds the page,
 * on which Put and PutRight place things by the numbers of the design. Injection comes later and
 * relies on the grid, the background, the oil counter and the storage for items being set here.
 */
using System.Numerics;
using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Common;
using Game.DailyTasks.UI;
using Game.Look;
using Game.Merge.UI;
using Game.OrderBoard.UI;

namespace Game.UI;

[Template(Address)]
public sealed partial class MergeScreen
{
    public const string Address = "Assets/GameAssets/UI/Merge/MergeScreen";

    /// <summary>
    /// The card column measures from it too: its upper edge lies 900 / 2 - 104 = 346 units above
    /// the middle of the room.
    /// </summary>
    private const float PageHeight = 900 * Sizes.Unit;

    private static SceneObject Build()
    {
        var ui = Ui.New("MergeScreen").Fill();
        var background = ui.Child("Background").Backdrop();

        // Everything is placed on a page as the design draws it, 1600 by 900. What lies right of the board can move closer.
        // In a narrow window there is room above and below.
        var front = ui.Child("Front").Fill().Alpha(1);
        var room = front.Child("Room").Size(1600 * Sizes.Unit, PageHeight);
        // At the least width the right column begins at 1386 - 34 - 104 = 1248, still 24 units
        // beside the frame, which ends at 350 + 874 = 1224.
        room.Element.Add(new ShrinkToFit { MinimumWidth = 1386 * Sizes.Unit });
        var page = room.Child("Page").Fill();
        (page.Element.Rect.AnchorMin, page.Element.Rect.AnchorMax) = (new Vector2(0, 0.5f), new Vector2(1, 0.5f));
        // The anchors span the width and meet at half height, so a delta of zero keeps the page as
        // wide as the room, while its height is PageHeight alone.
        page.Element.Rect.SizeDelta = new Vector2(0, PageHeight);
        Put(page, "Frame", 350, 81, 874, 696).Image("ui/board_frame");
        // Put turns a corner into a centre: 382 + 810 / 2 = 787 to the right and 112 + 630 / 2 =
        // 427 down, which becomes -427 because y grows upwards.
        var board = Put(page, "Board", 382, 112, 810, 630);
        var grid = MergeBoardGrid.Build(board);
        var mark = Cell(board, "Selected").Image("ui/cell_selected");
        var glow = Cell(board, "Glow").Scale(1.25f).Image("ui/cell_glow").Alpha(1).Hidden();

        // The component must exist before the cards, the counters and the home button are built,
        // since they fill its fields or take its methods as callbacks.
        var screen = ui.Add<MergeScreen>();
        screen._background = background.Get<Image>();
        screen._front = front.Get<CanvasGroup>();
        screen.Grid = grid;
        screen._selectedMark = mark;
        mark.Add<Anchor>().SetId("Merge Selection Mark");
        screen._cellGlow = glow.Element.Add(new MergeBoardCellGlow { CanvasGroup = glow.Get<CanvasGroup>() });
        screen._itemInfoTooltip = ItemInfoTooltip.Build(Put(page, "Info", 350, 788, 874, 100));
        screen._scissorsView = BoosterScissorsView.Build(Cell(board, "Scissors"));
        screen._inventoryGlow = BuildInventoryGlow(Cell(board, "Inventory glow"));
        screen._tapHint = BuildTapHint(Cell(board, "Tap hint"));
        screen.DragItem = MergeDragItem.Build(front.Child("Dragged item"));
        BuildCards(room, screen);
        // Covers the same rectangle as the frame, so it must be untouchable or it would keep the
        // pointer from the board.
        screen._hintsManager = Put(page, "Hints", 350, 81, 874, 696).Untouchable().Add<FloatHintsManager>();
        // Inject gives this hidden place to the view factory as the container for its stored
        // instances.
        screen._poolStorageContainer = ui.Child("Waiting items").Hidden().Element.Transform;
        screen._uiLock = ui.Child("Lock").Fill().HitArea().Hidden();

        BuildCounters(front, page, screen);
        screen._streakInfoView = StreakInfoView.Build(Put(front, "Streak", 842, 10, 334, 72));
        DailyTasksMergeScreenInfoBlock.Build(front.Child("Daily task").Anchor(0, 0).Pivot(0, 0).Size(200 * Sizes.Unit, 116 * Sizes.Unit));
        // The right column goes in steps of 130 units: scissors at 506, lootboxes at 636, home at
        // 766. Each is 108 high, which leaves 22 between them.
        var home = PutRight(page, "Home", 34, 766, 104, 108);
        home.RoundButton(Paint.Gold, "ui/icon_map", screen.CloseScreen, 104 * Sizes.Unit).Add<MergeBackButton>();
        home.Add<Anchor>().SetId("MergeBoardBack");
        // A single point at the upper left corner of the button, so that the corner has an anchor
        // id of its own.
        home.Child("Corner").Anchor(0, 1).Size(1, 1).Add<Anchor>().SetId("MergeBoardBack_CornerLeft");
        return ui;
    }

    private static InventoryGlow BuildInventoryGlow(Ui place)
    {
        place.Untouchable().Hidden();
        place.Child("Shine").Fill().Image("ui/cell_glow");
        var icon = place.Child("Icon").Fill();
        // The cell is square, and an icon of another shape would be stretched without this.
        icon.Element.Add<Image>().KeepsAspect = true;
        return place.Element.Add(new InventoryGlow { Icon = icon.Get<Image>() });
    }

    private static TapHint BuildTapHint(Ui place)
    {
        var size = MergeBoardGrid.CellSize;
        // The hand sits a quarter of a cell to the right of the middle and a quarter below it.
        // TapHint goes on the place around it, so the hand moves and scales along with that.
        place.Untouchable().Hidden().Child("Hand").Anchor(0.75f, 0.25f).Size(size, size).Icon("ui/hand");
        return place.Add<TapHint>();
    }

    /// <summary>Something as large as a cell that can be moved onto any of them.</summary>
    private static Ui Cell(Ui board, string name) =>
        board.Child(name).Size(MergeBoardGrid.CellSize, MergeBoardGrid.CellSize).Untouchable();

    /// <summary>An element whose upper left corner is so far from that of the page.</summary>
    private static Ui Put(Ui page, string name, float x, float y, float width, float height) => page.Child(name)
        .Anchor(0, 1)
        .At((x + (width / 2)) * Sizes.Unit, -(y + (height / 2)) * Sizes.Unit)
        .Size(width * Sizes.Unit, height * Sizes.Unit);

    /// <summary>An element whose upper right corner is so far from that of the page.</summary>
    private static Ui PutRight(Ui page, string name, float x, float y, float width, float height) => page.Child(name)
        .Anchor(1, 1)
        .At(-(x + (width / 2)) * Sizes.Unit, -(y + (height / 2)) * Sizes.Unit)
        .Size(width * Sizes.Unit, height * Sizes.Unit);
}
