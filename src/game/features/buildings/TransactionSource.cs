namespace Game.Meta.Buildings;

/// <summary>What transactions around buildings are called in reports.</summary>
public static class TransactionSource
{
    public const string BUILDING_REWARD = "building_reward";
    public const string BUILDING_UPGRADE = "building_upgrade";
}
