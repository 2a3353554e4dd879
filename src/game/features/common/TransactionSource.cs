namespace Game.Expedition.Features;

/// <summary>Which kind of things on the map has given something.</summary>
public static class TransactionSource
{
    public const string GENERATOR = "generator";
    public const string HARVESTABLE = "harvestable";
    public const string PRODUCTION = "production";
    public const string REWARD_CHEST = "reward_chest";
    public const string FREE_GENERATOR = "free_generator";
    public const string RESOURCE_EXCHANGE = "resource_exchange";
}
