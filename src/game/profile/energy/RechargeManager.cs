/*
 * Keeps one Rechargeable per item and passes every tick on to it. Once the profile has loaded, the
 * rules of the optional ItemConfig are registered with their saved records; further rules come and
 * go through Register and Unregister. RefillAll skips the waiting and fills everything up in one
 * transaction.
 */
using Core.PlayerProfile;

namespace Core.Items;

/// <summary>
/// Refills all items that refill by themselves: those of the player, and those that a location brings.
/// </summary>
public sealed class RechargeManager : ITick
{
    private readonly Dictionary<ItemReference, Rechargeable> _rechargeables = [];

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject(Optional = true)]
    private ItemConfig? Config { get; set; }

    public void Register(IEnumerable<RechargeableConfig> configs, RechargeableProfile profile)
    {
        foreach (var config in configs)
        {
            Register(config, profile.Get(config.Item));
        }
    }

    public void Register(RechargeableConfig config, RechargeableRecord record)
    {
        if (_rechargeables.ContainsKey(config.Item))
        {
            Log.Error($"[{nameof(RechargeManager)}] Rechargeable for {config.Item} already exists!");
            return;
        }

        _rechargeables.Add(config.Item, Container.Create<Rechargeable>(config, record));
    }

    /// <summary>Ends these rules. One that was ignored, since the item had another already, leaves that one alone.</summary>
    public void Unregister(IEnumerable<RechargeableConfig> configs)
    {
        foreach (var config in configs)
        {
            // Configs are compared by identity, so the instance that was registered has to be
            // passed; an equal copy would leave the rule running.
            if (_rechargeables.TryGetValue(config.Item, out var rechargeable) && rechargeable.Config == config)
            {
                _rechargeables.Remove(config.Item);
                // Leaving the dictionary only stops the ticks; Dispose also turns IsListenerKilled
                // true for the event side.
                rechargeable.Dispose();
            }
        }
    }

    public Rechargeable Get(ItemReference reference) => _rechargeables[reference];

    public void Tick()
    {
        foreach (var rechargeable in _rechargeables.Values)
        {
            rechargeable.Tick();
        }
    }

    /// <summary>Gives everything that is missing at once, and says what that was.</summary>
    public IReadOnlyList<ConsumablePack> RefillAll(TransactionContext? context = null)
    {
        // ToList fixes the amounts before Apply changes them; a lazy query would run again for the
        // caller and find nothing missing. With 3 of 5 owned the pack holds 2.
        var missing = _rechargeables.Values
            .Where(rechargeable => rechargeable.Current < rechargeable.Maximum)
            .Select(rechargeable => new ConsumablePack(rechargeable.Item, rechargeable.Maximum - rechargeable.Current))
            .ToList();
        // The list is returned only if the transaction went through, so callers never report a
        // refill that was refused.
        return missing.Count > 0 && ItemManager.Apply(new Transaction(missing, TransactionSource.REFILL, context)) ? missing : [];
    }

    [EventHandler(ProfileEventSignal.LOADED)]
    private void OnProfileLoaded()
    {
        if (Config is not null)
        {
            Register(Config.Rechargeables, ProfileManager.Get<RechargeableProfile>());
        }
    }
}
