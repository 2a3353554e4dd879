/*
 * Names the reasons a Transaction can carry as its source; ItemTracker sends that string on
 * unchanged, so editing a value changes the reports.
 */
namespace Core.Items;

/// <summary>Why items move.</summary>
public static class TransactionSource
{
    public const string ADMIN = "admin";
    public const string INITIAL = "initial";
    public const string RECHARGE = "recharge";
    public const string REFILL = "refill";
    public const string EXPIDITION_COMPLETE = "expedition_complete";
    public const string LEVEL_UP = "levelup";
}
