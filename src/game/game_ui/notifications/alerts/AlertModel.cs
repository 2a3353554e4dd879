using Core.Localization;
using Core.UI;

namespace Game.UI.Alert;

public class AlertModel : UIModel
{
    public AlertModel(LocalizationText text)
        : this(text, Alert.Address)
    {
    }

    protected AlertModel(LocalizationText text, string templateKey)
        : base(templateKey) => Text = text;

    public LocalizationText Text { get; }
}

/// <summary>An alert in the largest letters.</summary>
public sealed class BigAlertModel(LocalizationText text) : AlertModel(text, BigAlert.Address);

/// <summary>An alert above everything, loading screens too.</summary>
public sealed class AlertOverlayModel(LocalizationText text) : AlertModel(text, AlertOverlay.Address);
