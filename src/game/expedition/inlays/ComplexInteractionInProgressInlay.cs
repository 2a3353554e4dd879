/*
 * Shows a round mark with an icon over an object on the map and keeps it attached to a pivot while
 * it is open. The model carries the pivot and the object's number, Build puts the view together,
 * and the show and hide steps enter the attach target in the world attach system and take it out
 * again.
 */
using Core.UI;
using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;
using Game.Expedition.WorldAttachSystem;
using Game.Look;
using Game.UI;

namespace Game.Location.UI;

/// <param name="pivot">The point that the mark lies on.</param>
/// <param name="instanceId">The object's number on the map.</param>
public sealed class ComplexInteractionInProgressInlayModel(IPivot pivot, int instanceId) : UIModel(Address)
{
    public const string Address = "Assets/GameAssets/UI/Inlays/ComplexInteractionInProgress";

    public IPivot Pivot { get; } = pivot;

    public int InstanceId { get; } = instanceId;
}

/// <summary>Marks an object for which the player has given some pieces, but not all.</summary>
[Template(ComplexInteractionInProgressInlayModel.Address)]
public sealed class ComplexInteractionInProgressInlay : UIComponent<ComplexInteractionInProgressInlayModel>, IWorldAttachmentTarget
{
    private TransformWorldAttachTarget _attachTarget = null!;

    TransformWorldAttachTarget IWorldAttachmentTarget.Target => _attachTarget;

    [Inject]
    private IWorldAttachSystem WorldAttachSystem { get; set; } = null!;

    protected override async Flow ShowInitiation()
    {
        // The target gets its pivot before the system learns of it, so it is never registered
        // without a place to follow.
        _attachTarget.SetPivot(Model.Pivot);
        WorldAttachSystem.AddTarget(_attachTarget);
        await base.ShowInitiation();
    }

    protected override async Flow HideCompletion()
    {
        // Undoes the AddTarget of ShowInitiation, on the same target object.
        WorldAttachSystem.RemoveTarget(_attachTarget);
        await base.HideCompletion();
    }

    private static SceneObject Build()
    {
        const float Size = 54 * Sizes.Unit;
        var inlay = Ui.New("ComplexInteractionInProgressInlay").Size(Size, Size).Canvas(SortingLayer.HUDUnderground);
        inlay.Child("Mark").Fill().Image("ui/round_blue").Untouchable()
            .Child("Icon").Anchor(0.5f, 0.54f).Size(Size * 0.62f, Size * 0.62f).Icon("ui/icon_order");
        inlay.Add<ScaleKeeper>();
        var view = inlay.Add<ComplexInteractionInProgressInlay>();
        // Fills the field that showing and hiding rely on; until then it is null.
        view._attachTarget = inlay.Element.Add(new TransformWorldAttachTarget { GivesWay = true });
        return inlay;
    }
}
