using Core.Common.Scopes;
using Core.PlayerProfile;

namespace Core.Items.Unverified;

/// <summary>
/// Knows by how much bonuses raise an item's maximum and shorten its interval, and tells when that changes.
/// </summary>
public sealed class ItemBonusManager : ITick
{
    private ItemBonusProfile _profile = null!;
    private BonusSums? _capacities;
    private BonusSums? _recharge;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    /// <summary>By how much the item's maximum is higher.</summary>
    public int GetBonusCapacity(ItemReference reference) => _capacities!.Get(reference);

    /// <summary>By how many seconds the item's interval is shorter.</summary>
    public int GetBonusTime(ItemReference reference) => _recharge!.Get(reference);

    public void AddBonusCapacity(ItemReference reference, int amount, long expire)
    {
        _profile.AddCapacity(reference, amount, expire);
        Rebuild(_capacities!, reference);
    }

    public void AddBonusTime(ItemReference reference, int amount, long expire)
    {
        _profile.AddTime(reference, amount, expire);
        Rebuild(_recharge!, reference);
    }

    public void Tick()
    {
        EndExpired(_capacities);
        EndExpired(_recharge);
    }

    // Collected first: whoever hears of it may add bonuses.
    private void EndExpired(BonusSums? sums)
    {
        using var scope = ListScope<ItemReference>.Create(out var expired);
        sums?.FindOver(expired);
        foreach (var reference in expired)
        {
            Rebuild(sums!, reference);
        }
    }

    private void Rebuild(BonusSums sums, ItemReference reference)
    {
        sums.Rebuild(reference);
        Dispatcher.Dispatch(new ItemBonusEvent(reference));
    }

    [EventHandler(ProfileEventSignal.LOADED)]
    private void OnProfileLoaded()
    {
        _profile = ProfileManager.Get<ItemBonusProfile>();
        _capacities = new BonusSums(_profile.GetCapacity);
        _recharge = new BonusSums(_profile.GetTime);
    }
}
