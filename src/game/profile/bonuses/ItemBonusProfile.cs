/*
 * Saves the bonuses of items in two separate lists, one for capacity and one for recharge time,
 * which share the same adding and summing code. ItemBonusManager adds to them and hands
 * GetCapacity and GetTime to its BonusSums, which keep each sum until the returned moment has
 * passed.
 */
using Core.Common;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Core.Items.Unverified;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class ItemBonusProfile : ProfileRecord
{
    [JsonProperty("Bonuses")]
    private readonly List<ItemBonusRecord> _capacity = [];

    [JsonProperty("Recharge")]
    private readonly List<ItemBonusRecord> _recharge = [];

    public void AddCapacity(ItemReference reference, int amount, long expire) => Add(_capacity, reference, amount, expire);

    public void AddTime(ItemReference reference, int amount, long expire) => Add(_recharge, reference, amount, expire);

    /// <summary>The sum of what counts now, and until when; -1 when it never changes.</summary>
    public int GetCapacity(ItemReference reference, out long expire) => Sum(_capacity, reference, out expire);

    /// <inheritdoc cref="GetCapacity"/>
    public int GetTime(ItemReference reference, out long expire) => Sum(_recharge, reference, out expire);

    private static int Sum(List<ItemBonusRecord> bonuses, ItemReference reference, out long expire)
    {
        var now = TimeMachine.NowUnixSeconds();
        // The strict comparison lets a bonus count through the second Expire itself, in step with
        // BonusSums.IsOver.
        bonuses.RemoveAll(bonus => bonus.Reference.Equals(reference) && bonus.Expire >= 0 && bonus.Expire < now);

        expire = -1;
        var sum = 0;
        foreach (var bonus in bonuses.Where(bonus => bonus.Reference.Equals(reference)))
        {
            sum += bonus.Amount;
            if (bonus.Expire >= 0)
            {
                // The earliest end wins, since the sum is outdated after it: ends of 500, -1 and
                // 300 give 300.
                expire = expire < 0 ? bonus.Expire : Math.Min(expire, bonus.Expire);
            }
        }

        return sum;
    }

    private void Add(List<ItemBonusRecord> bonuses, ItemReference reference, int amount, long expire)
    {
        bonuses.Add(new ItemBonusRecord(reference, amount, expire));
        SetDirty();
    }
}
