namespace Core.Purchasing.Runtime;

/// <summary>One payment.</summary>
public sealed class Paylog
{
    public string ProductID { get; set; } = "";

    public float USD { get; set; }

    /// <summary>In Unix seconds.</summary>
    public long Timestamp { get; set; }
}
