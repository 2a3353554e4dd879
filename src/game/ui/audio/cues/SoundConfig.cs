/*
 * Gathers references to shared sounds in one config asset, which SoundSettingsInstaller binds from
 * its path. Through IWindowSoundConfig it also supplies the sounds of windows that have none of
 * their own. The setters are private, so other classes can only read the references. Each one may
 * be null, and callers can pass it to the audio manager unchecked: LoadAudio turns null into no
 * asset, and the controller returns before it takes a source.
 */
using Core.Audio;
using Engine.Assets;
using Game.UI;

namespace Game.Audio;

/// <summary>The sounds that several parts of the game share. One that is missing plays nothing.</summary>
public sealed class SoundConfig : ConfigAsset, IWindowSoundConfig
{
    /// <summary>
    /// This and WindowHide fulfil IWindowSoundConfig, so their names and types have to stay in step
    /// with it. The other properties belong to this class alone and are reached only through it.
    /// </summary>
    public AudioReference? WindowShow { get; private init; }

    public AudioReference? WindowHide { get; private init; }

    public AudioReference? BuildingUpgrade { get; private init; }

    public AudioReference? FirstLight { get; private init; }

    public AudioReference? PurchaseSuccess { get; private init; }

    public AudioReference? PurchaseFail { get; private init; }

    public AudioReference? HardCurrencyReceive { get; private init; }

    public AudioReference? HardCurrencySpend { get; private init; }

    public AudioReference? HarvestGrass { get; private init; }

    public AudioReference? HarvestBush { get; private init; }

    public AudioReference? HarvestTree { get; private init; }

    public AudioReference? HarvestStone { get; private init; }

    public AudioReference? HarvestWater { get; private init; }

    public AudioReference? HarvestWire { get; private init; }

    public AudioReference? HarvestScrapMetal { get; private init; }

    public AudioReference? BuildingProcess { get; private init; }

    public AudioReference? SpeedUp { get; private init; }

    public AudioReference? QuestComplete { get; private init; }

    public AudioReference? MergeItemClick { get; private init; }

    public AudioReference? MergeItemDrop { get; private init; }

    public AudioReference? MergeItems { get; private init; }

    public AudioReference? LootboxDrop { get; private init; }

    public AudioReference? LootboxOpen { get; private init; }

    public AudioReference? MergeItemTrash { get; private init; }

    public AudioReference? MergeItemUndo { get; private init; }

    public AudioReference? MergeItemAddToInventory { get; private init; }

    public AudioReference? MaterialIn { get; private init; }

    public AudioReference? BoosterPurchase { get; private init; }

    public AudioReference? FactoryWorkStart { get; private init; }

    public AudioReference? FactoryWorkEnd { get; private init; }

    public AudioReference? FactoryItemDrop { get; private init; }
}
