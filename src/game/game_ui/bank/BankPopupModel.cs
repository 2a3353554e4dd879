using Core.UI.Components.Window;

namespace Bank;

/// <summary>One visit to the shop: from where, and to which of its tabs.</summary>
public sealed class BankPopupModel(string source, string type) : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/UI/Bank";

    public const string COIN = "coin";
    public const string ENERGY = "energy";

    /// <summary>The player has gone to another tab.</summary>
    public event Action? BankUpdated;

    public string Source { get; } = source;

    /// <summary>The tab that is shown.</summary>
    public string Type { get; private set; } = type;

    /// <summary>Whether tiles are appearing, so that none can be tapped by mistake.</summary>
    public bool IsAnimating { get; set; }

    /// <summary>Whether something is being bought. The visit ends with it.</summary>
    public bool IsPurchasing { get; set; }

    /// <summary>What the player sees in the place of the shop when it closes. The visit lasts until that is over as well.</summary>
    public Func<Flow>? Farewell { get; set; }

    public void ChangeBank(string type)
    {
        Type = type;
        BankUpdated?.Invoke();
    }
}
