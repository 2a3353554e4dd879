/*
 * Builds one cell from two elements: the ground, which changes its look by state, and the cell
 * above it with glow, item and markers. The parts are stored in the fields that the rest of the
 * class moves, hides and fills.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Drawing;
using Engine.Ui;

namespace Game.Merge.UI;

public sealed partial class MergeBoardCell
{
    // Items stand on the floor of their cell: there they are squashed, and there they come down.
    internal const float Floor = 0.14f;

    // Above the board, its frame and everything beside it.
    private static readonly SortingKey s_inFlight = new(SortingLayer.UI, 10);

    public static MergeBoardCell Build(Ui ground, Ui cell, bool isLight)
    {
        ground.States(CLEAR, HIGHLIGHT, CLOSET)
            .When(CLEAR, look => look.Image(isLight ? "ui/cell_a" : "ui/cell_b"))
            .When(HIGHLIGHT, look => look.Image("ui/cell_highlight"))
            .When(CLOSET, look => look.Image("ui/cell_closet"));
        // The cell itself takes the touches; glow, stand and markers are untouchable so as not to
        // get in the way.
        cell.HitArea();
        var glow = cell.Child("Glow").Fill().Untouchable();
        var content = cell.Child("Stand").Fill().Pivot(0.5f, Floor).Untouchable()
            .Child("Content").Fill().Pivot(0.5f, Floor);
        var markers = cell.Child("Markers").Fill().Untouchable();
        var size = MergeBoardGrid.CellSize;
        // Hidden until UpdateMarker finds an unlocked item of the final level.
        var finalTier = markers.Child("Final tier").Anchor(0.84f, 0.82f).Size(size * 0.27f, size * 0.27f).Icon("ui/final_tier").Hidden();
        var view = cell.Add<MergeBoardCell>();
        view.CenterAnchor = cell.Add<Anchor>();
        view._ground = ground.Get<StateViewContainer>();
        view.GlowContainer = glow;
        view._content = content;
        view._markers = markers;
        view._finalTierMarker = finalTier;
        // Sits on the content alone, so markers are not lifted with it; BeginFlight hides them
        // instead.
        view._flyRenderer = content.Element.Add(new ItemFlyRenderer { SortingKey = s_inFlight });
        return view;
    }
}
