namespace Game.UI.Alert;

/// <summary>Tells the player briefly, in large letters, that something happened or went wrong.</summary>
public sealed class AlertManager : OneAtATime<AlertModel>
{
    public Flow ShowAlert(AlertModel model) => Show(model);
}
