using Engine.Assets;

namespace Bank;

/// <summary>What the shop has on its tabs.</summary>
public sealed class BankConfig : ConfigAsset
{
    private readonly List<BankConfigData> _data = [];

    public IReadOnlyList<BankConfigData> Data => _data;

    /// <summary>The tab of this name. Of several, the last one counts.</summary>
    public BankConfigData? Get(string id) => _data.FindLast(tab => tab.ID == id);
}
