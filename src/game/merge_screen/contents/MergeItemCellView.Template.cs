/*
 * Builds the picture of a plain item: an icon, and over it a net, a hole and a fog that start
 * hidden. A state switch ties each MergeItemState to what is shown, and the view runs it with the
 * state of its record. The same tree serves alone or inside a restricted cell.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;
using Game.Location.Actions;
using Game.Look;

namespace Game.Merge.UI;

[Template(MergeItemContentModel.Address)]
public sealed partial class MergeItemCellView
{
    // Under a net an item looks smaller and paler.
    private const float CaughtScale = 0.88f;
    private const float CaughtAlpha = 0.8f;

    private static SceneObject Build() => Build(Ui.New("Item")).SceneObject;

    /// <summary>
    /// MergeRestrictedCellView calls this with a child of its own, and needs the view back to set
    /// its model.
    /// </summary>
    internal static MergeItemCellView Build(Ui place)
    {
        var item = place.CellBody();
        var icon = item.CellItem().Alpha(1);
        var group = icon.Get<CanvasGroup>();
        // The covers are children of the cell and not of the body, so the hints, which move the
        // body, leave them in place.
        var net = Cover(place.Child("Net").Fill(), "items/net");
        var hole = Cover(place.Child("Hole").Fill(), "ui/cell_hole");
        // Negative insets let the fog reach past the edges of the cell. It alone rises and changes
        // its picture as it goes.
        var fog = Cover(
            place.Child("Fog").Fill(-8 * Sizes.Unit, -7 * Sizes.Unit, -8 * Sizes.Unit, -9 * Sizes.Unit),
            "items/fog",
            leaving: "items/fog_lit",
            rise: 20 * Sizes.Unit);
        var view = place.Add<MergeItemCellView>();
        view._icon = icon.Get<ItemView>();
        view._covers = [net, hole, fog];
        // Normal has no case of its own. Leaving Locked only sends the net away; the item's size
        // and alpha come back through EnterAnyAction. Net and fog go with a movement, the hole at
        // once.
        view._stateSwitch = new MergeItemStateSwitch
        {
            SkipInvalidCases = true,
            EnterAnyAction = Call(() => Catch(false)),
            Cases =
            [
                new() { Key = MergeItemState.Locked, EnterAction = Call(() => Catch(true)), ExitAction = Call(net.Leave) },
                new() { Key = MergeItemState.Hidden, EnterAction = Call(fog.Show), ExitAction = Call(fog.Leave) },
                new() { Key = MergeItemState.BoardHole, EnterAction = Call(hole.Show), ExitAction = Call(hole.Hide) },
            ],
        };
        view.Animations.AddHints(item);
        return view;

        // Sets size and alpha both ways, but only ever shows the net; hiding it is left to the
        // exit action and to the view's OnModelChange.
        void Catch(bool isCaught)
        {
            icon.Scale(isCaught ? CaughtScale : 1);
            group.Alpha = isCaught ? CaughtAlpha : 1;
            if (isCaught)
            {
                net.Show();
            }
        }
    }

    private static InvokeEngineEvent Call(System.Action action) => new() { Event = action };

    private static CellCover Cover(Ui place, string picture, string? leaving = null, float rise = 0) =>
        place.Icon(picture).Alpha(1).Hidden().Element.Add(new CellCover
        {
            Group = place.Get<CanvasGroup>(),
            Picture = PictureStore.Get(picture),
            LeavingPicture = PictureStore.Get(leaving ?? picture),
            Rise = rise,
        });
}
