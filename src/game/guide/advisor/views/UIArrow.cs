/*
 * Points an arrow at an element of the canvas or at an object with pivots. Initialize finds the
 * transform and, where there is one, takes its hint pivot, which the base classes then follow and
 * watch; without a pivot, Update copies the position each frame. Update also makes the arrow
 * invisible while it should give way, and hides a soft one at the first touch.
 */
using System.Numerics;
using Core.UI.Components;
using Engine.Assets;
using Engine.Drawing;
using Engine.Input;
using Game.Expedition.Entities;
using Game.Location;
using Game.UI;

namespace Game.Expedition.Advisor;

/// <summary>A soft one goes as soon as the player touches anything.</summary>
[Template(UIArrowModel.PATH)]
public sealed class UIArrow : AdvisorPointerBase<UIArrowModel>, IUpdate
{
    /// <summary>
    /// True from the start of the pop-up until hiding begins, so touches before that don't count.
    /// </summary>
    private bool _active;
    private Transform? _anchor;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    private bool IsInTheWay =>
        Model is { GivesWay: true } && (Attention.IsTakenFrom(owner: null) || AdvisorController.IsMoreThanAdviceShown);

    public void Update()
    {
        CanvasGroup.Alpha = IsInTheWay ? 0 : 1;

        // What has a pivot is followed by its target.
        if (Model is { Pivot: null } && _anchor is { SceneObject.IsDestroyed: false })
        {
            Transform.Position = _anchor.Position;
        }

        if (_active && Model is { Hard: false } && InputState.Current.AnyWentDown)
        {
            // Cleared first, so another touch doesn't ask to hide it again.
            _active = false;
            Hide().SafeForget();
        }
    }

    // What it points at may lie in a window or on the merge board.
    protected override void OnCreate()
    {
        base.OnCreate();
        // Must follow the base call, which puts the canvas on a layer below windows.
        Canvas.SortingLayer = SortingLayer.UIOverlay;
    }

    // An arrow that has nothing to point at never appears.
    protected override Flow Initialize()
    {
        // The switch belongs to the anchor alone: a transform in the model wins, and the name is
        // then not looked up. A missing anchor, or one without a transform, throws.
        _anchor = Model.Transform ?? AnchorManager.GetAnchor(Model.Anchor) switch
        {
            IAnchorTransform found => found.GetTransform(),
            _ => throw new InvalidOperationException($"There is nothing called {Model.Anchor} to point at."),
        };
        if (_anchor.SceneObject.Get<PivotAnchor>() is { } pivots)
        {
            // Has to be set before ShowInitiation, where MapAdvisor registers the target only if
            // the model has a pivot.
            Model.Pivot = pivots.GetPivot(PivotType.Hint);
        }

        Transform.LocalEuler = new Vector3(0, 0, Model.Rotation);
        return base.Initialize();
    }

    protected override Flow ShowCompletion()
    {
        _active = true;
        return base.ShowCompletion();
    }

    protected override Flow HideInitiation()
    {
        _active = false;
        return base.HideInitiation();
    }

    private static SceneObject Build() =>
        Arrows.Create("UIArrow", static (target, animator) => new UIArrow { Target = target, Animator = animator });
}
