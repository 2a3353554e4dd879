namespace Core.Items;

/// <summary>
/// The items that belong to the player everywhere, which of them refill, and what a new player starts with.
/// </summary>
public class ItemConfig : AbstractItemConfig
{
    private readonly List<RechargeableConfig> _rechargeables = [];
    private readonly List<IPack> _initialItems = [];

    public IReadOnlyList<RechargeableConfig> Rechargeables => _rechargeables;

    public IReadOnlyList<IPack> InitialItems => _initialItems;
}
