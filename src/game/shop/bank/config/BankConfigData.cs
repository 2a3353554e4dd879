using Engine.Assets;
using Game.Requirements;

namespace Bank;

/// <summary>One tab of the shop.</summary>
public sealed class BankConfigData
{
    [Needed]
    private readonly List<BankItem> _items = [];

    public string ID { get; private init; } = "";

    /// <summary>Begins the names of the tab's modules.</summary>
    public string AnalyticsId { get; private init; } = "";

    /// <summary>Whether the way through the queue is open, by which most come.</summary>
    public bool Enabled { get; private init; }

    /// <summary>Shows large tiles.</summary>
    public AssetReference BundleContentContainer { get; private init; } = new("");

    /// <summary>Shows small tiles.</summary>
    public AssetReference PackContentContainer { get; private init; } = new("");

    /// <summary>What may be seen at first. The player sees the first entry whose requirements are met.</summary>
    public IReadOnlyList<FoldedBankData> FoldedBank { get; private init; } = [];

    /// <summary>What may be seen after a tap on "more", chosen in the same way.</summary>
    public IReadOnlyList<UnfoldedBankData> UnfoldedBank { get; private init; } = [];

    /// <summary>How many large tiles are seen at first.</summary>
    public int BundlesCount { get; private init; } = 2;

    /// <summary>How many small ones.</summary>
    public int PacksCount { get; private init; } = 3;

    public IReadOnlyList<IRequirement> Requirements { get; private init; } = [];

    public BankItem? GetItem(string id) => _items.Find(item => item.ID == id);

    /// <summary>The tile that sells a product.</summary>
    public BankProductItem? GetItemByProduct(string productID) =>
        _items.OfType<BankProductItem>().FirstOrDefault(item => item.ProductID == productID);
}

/// <summary>A choice of tiles, by their ids.</summary>
public abstract class BankData
{
    public string ID { get; private init; } = "";

    public IReadOnlyList<IRequirement> Requirements { get; private init; } = [];

    public IReadOnlyList<string> Bundles { get; private init; } = [];
}

public sealed class FoldedBankData : BankData
{
    /// <summary>Whether a tile at the end unfolds the rest.</summary>
    public bool HasMoar { get; private init; }

    public IReadOnlyList<string> Packs { get; private init; } = [];
}

public sealed class UnfoldedBankData : BankData;
