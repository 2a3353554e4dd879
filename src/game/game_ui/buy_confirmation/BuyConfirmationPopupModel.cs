using Core.Items;
using Core.UI.Components.Window;

namespace Game.BuyConfirmationPopup;

public enum BuyConfirmationResult
{
    Veil = 0,
    Close = 1,
    Ok = 2,
}

/// <summary>Asks whether the player wants to pay. Whoever asks does the spending.</summary>
/// <param name="pack">The price.</param>
/// <param name="missing">What the player gets for it.</param>
/// <param name="onResult">Told the answer before the popup closes.</param>
public sealed class BuyConfirmationPopupModel(
    ConsumablePack pack, IReadOnlyList<ConsumablePack> missing, Action<BuyConfirmationResult>? onResult = null) : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/Module/BuyConfirmationPopup/BuyConfirmationPopup";

    public ConsumablePack Pack { get; } = pack;

    public IReadOnlyList<ConsumablePack> Missing { get; } = missing;

    public Action<BuyConfirmationResult>? OnResult { get; } = onResult;

    /// <summary>The answer, once the popup has gone.</summary>
    public BuyConfirmationResult ClickResult { get; set; }
}
