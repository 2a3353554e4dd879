/*
 * Asks the player to confirm a price and passes the answer to whoever opened the popup. Initialize
 * fills the list of goods, ShowInitiation puts the price on the button, and each way out goes
 * through Answer before the window closes.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Game.Merge.UI;

namespace Game.BuyConfirmationPopup;

/// <summary>Shows a price as a button: a tap on it is a yes.</summary>
public sealed partial class BuyConfirmationPopup : Window<BuyConfirmationPopupModel>
{
    private SellButton _sellButton = null!;
    private ListView _missing = null!;

    public override void OnBackButton()
    {
        Answer(BuyConfirmationResult.Close);
        base.OnBackButton();
    }

    protected override async Flow Initialize()
    {
        await base.Initialize();
        await _missing.Spawn<ConsumablePack, MissingItemView>(Model.Missing);
    }

    protected override Flow ShowInitiation()
    {
        _sellButton.Setup(Model.Pack);
        return base.ShowInitiation();
    }

    protected override void OnVeilClick()
    {
        Answer(BuyConfirmationResult.Veil);
        base.OnVeilClick();
    }

    protected override void OnCloseClick()
    {
        Answer(BuyConfirmationResult.Close);
        base.OnCloseClick();
    }

    private void OnOKClick()
    {
        Answer(BuyConfirmationResult.Ok);
        // Not awaited, since a click handler has nobody to wait for it; the answer is already
        // given.
        Hide().SafeForget();
    }

    private void Answer(BuyConfirmationResult result)
    {
        // Stored first, so that a callback which reads ClickResult finds the new answer.
        Model.ClickResult = result;
        Model.OnResult?.Invoke(result);
    }
}
