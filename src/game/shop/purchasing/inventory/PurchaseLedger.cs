using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Core.Purchasing.Runtime;
using Newtonsoft.Json;

namespace Core.Purchasing.Inventory;

/// <summary>
/// The last payments of which the profile knows. It is saved together with the payment history and the rewards, so what
/// comes again after the game was killed is neither counted nor given twice.
/// </summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class PurchaseLedger : ProfileRecord
{
    public const int LIMIT = 100;

    [JsonProperty("Payments")]
    private readonly List<Payment> _payments = [];

    /// <summary>Whether the payment history knows this payment.</summary>
    public bool IsPaid(string transactionID) => Find(transactionID) is not null;

    public bool IsPaid(Purchase purchase) => _payments.Exists(payment => payment.Payload == purchase.Payload);

    /// <summary>Whether the player has what they paid for, or is owed it as a reward.</summary>
    public bool IsGranted(string transactionID) => Find(transactionID)?.IsGranted == true;

    public void Pay(string payload, string transactionID)
    {
        if (!IsPaid(transactionID))
        {
            _payments.Add(new Payment { Payload = payload, TransactionID = transactionID });
            _payments.RemoveRange(0, Math.Max(0, _payments.Count - LIMIT));
            SetDirty();
        }
    }

    /// <summary>Say it in the moment in which the reward is added.</summary>
    public void Grant(string payload, string transactionID)
    {
        Pay(payload, transactionID);
        Find(transactionID)!.IsGranted = true;
        SetDirty();
    }

    private Payment? Find(string transactionID) => _payments.Find(payment => payment.TransactionID == transactionID);

    [JsonObject(MemberSerialization.OptIn)]
    private sealed class Payment
    {
        /// <summary>The purchase's.</summary>
        [JsonProperty]
        public string Payload { get; set; } = "";

        /// <summary>The store's name for it.</summary>
        [JsonProperty]
        public string TransactionID { get; set; } = "";

        [JsonProperty]
        public bool IsGranted { get; set; }
    }
}
