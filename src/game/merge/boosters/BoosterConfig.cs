using Core.Audio;
using Core.Common.Collections;
using Core.Items;
using Core.Localization;
using Engine.Assets;

namespace Game.Boosters;

/// <summary>A tool that the player puts on the merge board to change other items.</summary>
public sealed class BoosterConfig
{
    [Needed]
    private readonly ItemReference _item = ItemReference.None;
    private readonly BoosterType _type;
    private readonly AudioReference? _placeSound;
    private readonly AudioReference? _useSound;
    [LocalizationKey]
    private readonly string _description = "";
    [LocalizationKey]
    private readonly string _purchaseDescription = "";
    [LocalizationKey]
    private readonly string _failUseMessage = "";
    [RangeLimit(1)]
    private readonly int _purchasePrice;
    [RangeLimit(1)]
    private readonly int _purchaseAmount;

    public ItemReference Item => _item;

    public BoosterType Type => _type;

    public AudioReference? PlaceSound => _placeSound;

    public AudioReference? UseSound => _useSound;

    public string Description => _description;

    public string PurchaseDescription => _purchaseDescription;

    /// <summary>What the player reads when the tool can't be used on an item.</summary>
    public string FailUseMessage => _failUseMessage;

    /// <summary>Coins.</summary>
    public int PurchasePrice => _purchasePrice;

    public int PurchaseAmount => _purchaseAmount;
}
