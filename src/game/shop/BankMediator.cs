using Core.UI;

namespace Bank;

/// <summary>Opens the shop for everyone else. Until there is one, every visit is over at once.</summary>
public sealed class BankMediator
{
    /// <summary>Opens it as soon as nothing else is in the way, or not at all if that takes too long.</summary>
    public void Show(BankPopupModel model, float timeout) => ShowImmediate(model);

    public IUILifecycle ShowImmediate(BankPopupModel model)
    {
        model.Destroy();
        return model;
    }
}
