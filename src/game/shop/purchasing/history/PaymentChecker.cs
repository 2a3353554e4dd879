/*
 * Compares payment requirements with the figures in the player's payment profile. Install
 * registers this checker for the requirement types, and Check picks the matching figure by type,
 * so a new type needs an entry in both.
 */
using Core.PlayerProfile;
using Game.Requirements;

namespace Core.Purchasing.Runtime;

/// <summary>Measures requirements by what the player has paid.</summary>
public sealed class PaymentChecker : IRequirementChecker
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    private PaymentProfile Payments => ProfileManager.Get<PaymentProfile>();

    /// <summary>
    /// Without payments in the period, sum, count, average and maximum are 0. Before the first
    /// payment ever, PaymentDate is 0, so the time since it is the whole Unix time.
    /// </summary>
    public bool Check(IRequirement requirement) => requirement switch
    {
        RequirementPaymentSUM sum => sum.Check(Payments.GetPaymentSum(sum.Period)),
        RequirementPaymentCNT count => count.Check(Payments.GetPaymentCnt(count.Period)),
        RequirementPaymentAVG average => average.Check(Payments.GetPaymentAvg(average.Period)),
        RequirementPaymentMAX largest => largest.Check(Payments.GetPaymentMax(largest.Period)),
        RequirementPaymentLST last => last.Check(Payments.PaymentLst),
        RequirementPaymentRealTime time => time.Check(Payments.GetPaymentRealTimeDelta()),
        _ => false,
    };

    [Inject]
    private void Install(RequirementChecker checker) => checker.Install(
        this,
        typeof(RequirementPaymentSUM),
        typeof(RequirementPaymentCNT),
        typeof(RequirementPaymentAVG),
        typeof(RequirementPaymentMAX),
        typeof(RequirementPaymentLST),
        typeof(RequirementPaymentRealTime));
}
