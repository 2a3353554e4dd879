using Core.Common;
using Core.Common.Scopes;
using Core.PlayerProfile;

namespace Core.Items.Unverified;

/// <summary>Adds up the bonuses of each item and tells when one of them ends.</summary>
public sealed class ItemBonusManager : ITick
{
    private readonly Dictionary<ItemReference, ItemBonus> _capacities = [];
    private readonly Dictionary<ItemReference, ItemBonus> _recharge = [];
    private ItemBonusProfile _profile = null!;

    private delegate int Summing(ItemReference reference, out long expire);

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    /// <summary>By how much the item's maximum is higher.</summary>
    public int GetBonusCapacity(ItemReference reference) =>
        Known(_capacities, reference) ?? Rebuild(_capacities, reference, _profile.GetCapacity);

    /// <summary>By how many seconds the item's interval is shorter.</summary>
    public int GetBonusTime(ItemReference reference) =>
        Known(_recharge, reference) ?? Rebuild(_recharge, reference, _profile.GetTime);

    public void AddBonusCapacity(ItemReference reference, int amount, long expire)
    {
        _profile.AddCapacity(reference, amount, expire);
        Rebuild(_capacities, reference, _profile.GetCapacity);
        Dispatcher.Dispatch(new ItemBonusEvent(reference));
    }

    public void AddBonusTime(ItemReference reference, int amount, long expire)
    {
        _profile.AddTime(reference, amount, expire);
        Rebuild(_recharge, reference, _profile.GetTime);
        Dispatcher.Dispatch(new ItemBonusEvent(reference));
    }

    public void Tick()
    {
        if (_profile is not null)
        {
            EndExpired(_capacities, _profile.GetCapacity);
            EndExpired(_recharge, _profile.GetTime);
        }
    }

    private static int? Known(Dictionary<ItemReference, ItemBonus> bonuses, ItemReference reference) =>
        bonuses.TryGetValue(reference, out var bonus) && !bonus.IsExpired ? bonus.Amount : null;

    private static int Rebuild(Dictionary<ItemReference, ItemBonus> bonuses, ItemReference reference, Summing sum)
    {
        var amount = sum(reference, out var expire);
        bonuses[reference] = new ItemBonus(amount, expire);
        return amount;
    }

    // Collected first: listeners may add bonuses.
    private void EndExpired(Dictionary<ItemReference, ItemBonus> bonuses, Summing sum)
    {
        using var scope = ListScope<ItemReference>.Create(out var expired);
        foreach (var (reference, bonus) in bonuses)
        {
            if (bonus.IsExpired)
            {
                expired.Add(reference);
            }
        }

        foreach (var reference in expired)
        {
            Rebuild(bonuses, reference, sum);
            Dispatcher.Dispatch(new ItemBonusEvent(reference));
        }
    }

    [EventHandler(ProfileEventSignal.LOADED)]
    private void OnProfileLoaded() => _profile = ProfileManager.Get<ItemBonusProfile>();

    /// <summary>A sum, and the last second for which it is right.</summary>
    private readonly record struct ItemBonus(int Amount, long Expire)
    {
        public bool IsExpired => Expire >= 0 && TimeMachine.NowUnixSeconds() > Expire;
    }
}
