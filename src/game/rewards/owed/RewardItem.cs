using Core.Items;
using Core.JsonCore.Converters;
using Core.UI;
using Newtonsoft.Json;

namespace RewardManager;

/// <summary>Something that the player has earned and not yet received.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RewardItem
{
    // After a restart nobody knows any more from where on the screen it came.
    private readonly TransactionContext? _context;

    public RewardItem()
    {
    }

    public RewardItem(Transaction transaction)
        : this(transaction.Payload, transaction.Packs, transaction.Source, transaction.Context)
    {
    }

    public RewardItem(string payload, IEnumerable<IPack> packs, string source, string campaign)
        : this(payload, packs, source, context: null) => Campaign = campaign;

    public RewardItem(string payload, IPack pack, string source, string campaign)
        : this(payload, [pack], source, campaign)
    {
    }

    public RewardItem(string payload, IEnumerable<IPack> packs, string source, TransactionContext? context)
    {
        Payload = payload;
        Packs = [.. packs];
        Source = source;
        _context = context;
    }

    [JsonProperty]
    public string Payload { get; private set; } = "";

    [JsonProperty, JsonConverter(typeof(JsonConverterPolymorphicList<IPack>))]
    public IList<IPack> Packs { get; private set; } = [];

    /// <summary>What it was earned with.</summary>
    [JsonProperty]
    public string Source { get; private set; } = "";

    /// <summary>The advertising to which the player owes it, if any.</summary>
    [JsonProperty]
    public string? Campaign { get; private set; }

    /// <summary>
    /// Whether it is still to be shown, so that it isn't given together with others. After a restart nobody shows it any more.
    /// </summary>
    public bool IsHeld { get; set; }

    public bool HasPrice => Packs.Any(pack => pack is ConsumablePack { Amount: < 0 });

    /// <summary>Holds it until the window that shows it closes, or can't come any more.</summary>
    public RewardItem HeldFor(IUILifecycle window)
    {
        IsHeld = true;
        window.HideInitiation.ContinueWith(() => IsHeld = false);
        return this;
    }

    /// <summary>Each thing by itself, for whoever can't take all of it together.</summary>
    public IEnumerable<RewardItem> Split() => Packs.Select(pack => new RewardItem(Payload, [pack], Source, _context) { Campaign = Campaign });

    public Transaction ToTransaction() => new(Payload, Packs, Source, _context);
}
