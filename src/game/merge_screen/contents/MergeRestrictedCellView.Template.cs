/*
 * Builds a cell with a padlock over a complete plain item view, and the needed level on a star at
 * the padlock's corner. The animator has a locked state and an opening one, which the view starts
 * by its trigger and whose end it awaits.
 */
using System.Numerics;
using Core.Common.Animations;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

[Template(MergeRestrictedContentModel.Address)]
public sealed partial class MergeRestrictedCellView
{
    private const float Cell = MergeBoardGrid.CellSize;

    internal static MergeRestrictedCellView Build(Ui place)
    {
        const float Duration = 0.5f;
        place.Fill().Pivot(0.5f, MergeBoardCell.Floor);
        var inner = MergeItemCellView.Build(place.Child("Behind").Fill());
        var padlock = place.Child("Padlock").Fill(Cell * 0.08f, Cell * 0.04f, Cell * 0.08f, Cell * 0.12f).Icon("items/padlock").Alpha(1);
        // The star is a child of the padlock, so it grows, shrinks and fades along with it.
        var star = padlock.Child("Level").Anchor(0.82f, 0.16f).Size(Cell * 0.46f, Cell * 0.46f).Icon("items/experience");
        var level = star.Child("Number").Fill(bottom: -Cell * 0.02f).Number(Sizes.Count);

        var animator = place.Add<Animator>();
        RectTransform rect = padlock;
        var group = padlock.Get<CanvasGroup>();
        animator.State("locked", 0.01f, s => s.Scale(rect, 1, 1).Fade(group, 1, 1));
        // The padlock swells to 1.15 in 0.2 s, then shrinks towards 0.6, and starts to fade at
        // 0.25 s. Nothing here leads on to another state, unlike the answers in CellParts.Giving.
        animator.State(OpenTrigger, Duration, s => s
                .Scale(rect, Vector2.One, new Vector2(1.15f), Ease.OutBack, duration: 0.2f)
                .Scale(rect, new Vector2(1.15f), new Vector2(0.6f), Ease.InBack, at: 0.2f)
                .Fade(group, 1, 0, Ease.InQuad, at: 0.25f))
            .On(OpenTrigger).Event(Opened, at: 1);
        var view = place.Add<MergeRestrictedCellView>();
        view._animatorProxy = place.Add<AnimatorAsyncProxy>();
        view._level = level.Get<Label>();
        view._innerView = inner;
        return view;
    }

    private static SceneObject Build() => Build(Ui.New("Restricted cell")).SceneObject;
}
