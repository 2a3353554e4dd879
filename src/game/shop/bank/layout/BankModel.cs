namespace Bank;

/// <summary>One tab as this player sees it, folded and unfolded.</summary>
public sealed class BankModel(string tabId, string source)
{
    public string TabId { get; } = tabId;

    /// <summary>From where the player came.</summary>
    public string Source { get; } = source;

    public List<BankContentModule> Folded { get; } = [];

    public List<BankContentModule> Unfolded { get; } = [];

    public BankState State { get; set; }

    /// <summary>The tile that unfolds the rest, if there is one.</summary>
    public BundleMoar? MoreBundle { get; set; }

    public string FoldedID { get; set; } = "";

    public string UnfoldedID { get; set; } = "";

    /// <summary>Which choice of tiles is shown.</summary>
    public string Segment => State == BankState.Folded ? FoldedID : UnfoldedID;
}

public enum BankState
{
    Folded,
    Unfolded,
}
