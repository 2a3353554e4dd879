using Core.UI.Components.Window;

namespace Bank;

/// <summary>One visit to the shop: from where, and to which of its pages.</summary>
public sealed class BankPopupModel(string source, string type) : WindowModel("Assets/GameAssets/UI/Bank")
{
    public const string COIN = "coin";
    public const string ENERGY = "energy";

    public string Source { get; } = source;

    public string Type { get; } = type;
}
