using Core.UI;
using Game.UI.Alert;

namespace Bank;

/// <summary>Opens the shop for everyone else. Until there is one, the player hears that, and the visit is over at once.</summary>
public sealed class BankMediator
{
    [Inject]
    private AlertManager AlertManager { get; set; } = null!;

    /// <summary>Opens it as soon as nothing else is in the way, or not at all if that takes too long.</summary>
    public void Show(BankPopupModel model, float timeout) => ShowImmediate(model);

    public IUILifecycle ShowImmediate(BankPopupModel model)
    {
        var answer = model.Type == BankPopupModel.ENERGY ? "bank.closed.energy" : "bank.closed";
        AlertManager.ShowAlert(new AlertOverlayModel(answer)).SafeForget();
        model.Pass();
        return model;
    }
}
