/*
 * Puts an object without size at a building's pivot and lets it live as long as the building does.
 * The model names the entity and the pivot; on showing, the view registers its attach target with
 * the world attach system, and on hiding it takes it out again. In between it listens for items
 * applied to its building, which play a sound, and for the destruction of the entity, which hides
 * it.
 */
using Core.Audio;
using Core.UI;
using Engine.Assets;
using Engine.Ui;
using Game.Audio;
using Game.Expedition.Entities;
using Game.Expedition.WorldAttachSystem;
using Game.Location;

namespace Game.Meta.Buildings;

/// <param name="entity">The building on the map.</param>
/// <param name="pivot">The point that the view follows.</param>
public sealed class BuildingInlayModel(IEntity entity, IPivot pivot) : UIModel(Address)
{
    public const string Address = "Assets/GameAssets/Meta/UI/Buildings/BuildingInlay";

    public IReadOnlyList<GradeInfo> Grades { get; init; } = [];

    public IReadOnlyList<ItemValue> ItemValues { get; init; } = [];

    public bool LastGrade { get; init; }

    public IEntity Entity { get; } = entity;

    public IPivot Pivot { get; } = pivot;
}

public sealed class BuildingsInlayController : UIController<BuildingInlayModel>;

/// <summary>Goes along with a building that grows, and is heard when something is handed to it.</summary>
[Template(BuildingInlayModel.Address)]
public sealed class BuildingInlay : UIComponent<BuildingInlayModel>
{
    private TransformWorldAttachTarget _attachTarget = null!;

    [Inject]
    private IWorldAttachSystem WorldAttachSystem { get; set; } = null!;

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    /// <summary>
    /// May be missing, in which case the inlay works without sound.
    /// </summary>
    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        // The pivot is set before the target is registered, so the attach system doesn't get a
        // target without a point to follow.
        _attachTarget.SetPivot(Model.Pivot);
        WorldAttachSystem.AddTarget(_attachTarget);
    }

    protected override async Flow HideCompletion()
    {
        // Undoes AddTarget from ShowInitiation. Left out, the system would keep a target whose
        // inlay is gone.
        WorldAttachSystem.RemoveTarget(_attachTarget);
        await base.HideCompletion();
    }

    private static SceneObject Build()
    {
        var inlay = Ui.New("BuildingInlay").Size(0, 0);
        var view = inlay.Add<BuildingInlay>();
        view._attachTarget = inlay.Add<TransformWorldAttachTarget>();
        return inlay;
    }

    [EventHandler(BuildingEvent.APPLY_ITEM)]
    private void OnItemApplied(Building building)
    {
        // The event brings the behaviour, while the model holds the entity, hence the comparison
        // through Behaviour.
        if (Model?.Entity.Behaviour == building)
        {
            AudioManager?.PlaySound(SoundConfig.BuildingUpgrade);
        }
    }

    [EventHandler(EntityEvent.DESTROYED)]
    private void OnEntityDestroyed(IEntity entity)
    {
        if (Model?.Entity == entity)
        {
            Hide().SafeForget();
        }
    }
}
