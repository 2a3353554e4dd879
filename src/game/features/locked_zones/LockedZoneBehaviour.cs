using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.Reactions;
using Game.Expedition.Entities.Views;
using Game.UI.Notifications;

namespace Game.Expedition.Entities.EntityComponents.LockedZone;

/// <summary>Fog over a part of the map that the player has yet to earn. A tap tells what it waits for.</summary>
public sealed class LockedZoneBehaviour : EntityBehaviour, ITapHandler
{
    private string _description = "";
    private string _descriptionValue = "";

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    public void Execute(bool userInput) => NotificationController.Show(new(_description, _descriptionValue)).SafeForget();

    /// <summary>Blows the fog away. The zone itself stays.</summary>
    public Flow Hide() => new Disperse().Execute(SceneObject);

    protected override Flow OnStartAsync(CancellationToken token)
    {
        SceneObject.Get<Fog>()?.Cover(Context.Model!.Map!);
        return Flow.Completed;
    }

    protected override Flow OnInitializeAsync(CancellationToken token)
    {
        var zone = Entity.EntityConfig.GetComponent<Game.LockedZone.LockedZone>();
        _description = zone.Description;
        _descriptionValue = zone.DescriptionValue;
        return Flow.Completed;
    }
}
