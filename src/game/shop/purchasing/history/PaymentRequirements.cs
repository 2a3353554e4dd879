using Game.Requirements;
using Purchasing.Utils;

namespace Core.Purchasing.Runtime;

/// <summary>Measures the payments of a period.</summary>
public abstract class RequirementPayment<T> : Requirement<T>
{
    private readonly Period _period = Period.D30;

    public Period Period => _period;

    public override string ToString() => $"{Parameter}_{Period}";
}

/// <summary>All of them together, in US dollars.</summary>
public sealed class RequirementPaymentSUM : RequirementPayment<float>;

/// <summary>How many there were.</summary>
public sealed class RequirementPaymentCNT : RequirementPayment<int>;

/// <summary>The average, in US dollars.</summary>
public sealed class RequirementPaymentAVG : RequirementPayment<float>;

/// <summary>The largest one, in US dollars.</summary>
public sealed class RequirementPaymentMAX : RequirementPayment<float>;

/// <summary>The last payment of all, in US dollars.</summary>
public sealed class RequirementPaymentLST : Requirement<float>;

/// <summary>Seconds since the last payment of all.</summary>
public sealed class RequirementPaymentRealTime : Requirement<long>;
