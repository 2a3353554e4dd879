using Core.Audio;
using Engine.Assets;
using Game.UI;

namespace Game.Audio;

/// <summary>The sounds that recur, by what they tell. One that is missing is silent.</summary>
public sealed class SoundConfig : ConfigAsset, IWindowSoundConfig
{
    private readonly AudioReference? _windowShow;
    private readonly AudioReference? _windowHide;
    private readonly AudioReference? _buildingUpgrade;
    private readonly AudioReference? _purchaseSuccess;
    private readonly AudioReference? _purchaseFail;
    private readonly AudioReference? _hardCurrencyReceive;
    private readonly AudioReference? _hardCurrencySpend;
    private readonly AudioReference? _harvestGrass;
    private readonly AudioReference? _harvestBush;
    private readonly AudioReference? _harvestTree;
    private readonly AudioReference? _harvestStone;
    private readonly AudioReference? _harvestWater;
    private readonly AudioReference? _harvestWire;
    private readonly AudioReference? _harvestScrapMetal;
    private readonly AudioReference? _buildingProcess;
    private readonly AudioReference? _speedUp;
    private readonly AudioReference? _questComplete;
    private readonly AudioReference? _mergeItemClick;
    private readonly AudioReference? _mergeItemDrop;
    private readonly AudioReference? _mergeItems;
    private readonly AudioReference? _lootboxDrop;
    private readonly AudioReference? _lootboxOpen;
    private readonly AudioReference? _mergeItemTrash;
    private readonly AudioReference? _mergeItemUndo;
    private readonly AudioReference? _mergeItemAddToInventory;
    private readonly AudioReference? _materialIn;
    private readonly AudioReference? _boosterPurchase;
    private readonly AudioReference? _factoryWorkStart;
    private readonly AudioReference? _factoryWorkEnd;
    private readonly AudioReference? _factoryItemDrop;

    public AudioReference? WindowShow => _windowShow;

    public AudioReference? WindowHide => _windowHide;

    public AudioReference? BuildingUpgrade => _buildingUpgrade;

    public AudioReference? PurchaseSuccess => _purchaseSuccess;

    public AudioReference? PurchaseFail => _purchaseFail;

    public AudioReference? HardCurrencyReceive => _hardCurrencyReceive;

    public AudioReference? HardCurrencySpend => _hardCurrencySpend;

    public AudioReference? HarvestGrass => _harvestGrass;

    public AudioReference? HarvestBush => _harvestBush;

    public AudioReference? HarvestTree => _harvestTree;

    public AudioReference? HarvestStone => _harvestStone;

    public AudioReference? HarvestWater => _harvestWater;

    public AudioReference? HarvestWire => _harvestWire;

    public AudioReference? HarvestScrapMetal => _harvestScrapMetal;

    public AudioReference? BuildingProcess => _buildingProcess;

    public AudioReference? SpeedUp => _speedUp;

    public AudioReference? QuestComplete => _questComplete;

    public AudioReference? MergeItemClick => _mergeItemClick;

    public AudioReference? MergeItemDrop => _mergeItemDrop;

    public AudioReference? MergeItems => _mergeItems;

    public AudioReference? LootboxDrop => _lootboxDrop;

    public AudioReference? LootboxOpen => _lootboxOpen;

    public AudioReference? MergeItemTrash => _mergeItemTrash;

    public AudioReference? MergeItemUndo => _mergeItemUndo;

    public AudioReference? MergeItemAddToInventory => _mergeItemAddToInventory;

    public AudioReference? MaterialIn => _materialIn;

    public AudioReference? BoosterPurchase => _boosterPurchase;

    public AudioReference? FactoryWorkStart => _factoryWorkStart;

    public AudioReference? FactoryWorkEnd => _factoryWorkEnd;

    public AudioReference? FactoryItemDrop => _factoryItemDrop;
}
