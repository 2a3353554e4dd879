using Core.Items;
using Core.PlayerProfile;
using Game.OrderBoard.Configs;
using Newtonsoft.Json;

namespace Game.OrderBoard.Records;

/// <summary>What somebody would like to have, and what they give for it. Two orders are never the same one.</summary>
public sealed class OrderRecord : ProfileRecord
{
    [JsonProperty("Id")]
    private readonly string _id = "";

    [JsonProperty("Complexity")]
    private readonly string _complexity = "";

    [JsonProperty("CharacterPortrait")]
    private int _characterPortrait;

    [JsonProperty("ItemRequirements")]
    private readonly List<ConsumablePack> _itemRequirements = [];

    [JsonProperty("OrderRewards")]
    private readonly List<ConsumablePack> _orderRewards = [];

    public OrderRecord(
        OrderDifficulty difficulty, IEnumerable<ConsumablePack> itemRequirements, IEnumerable<ConsumablePack> orderRewards, int characterPortrait)
    {
        _id = Rng.NewGuid().ToString();
        _complexity = difficulty.Name();
        _itemRequirements.AddRange(itemRequirements);
        _orderRewards.AddRange(orderRewards);
        _characterPortrait = characterPortrait;
    }

    [JsonConstructor]
    private OrderRecord()
    {
    }

    public string Id => _id;

    /// <summary>The name of its difficulty.</summary>
    public string Complexity => _complexity;

    /// <summary>Whose order it is, by the place among the portraits. Below 0, nobody shows their face.</summary>
    public int CharacterPortrait
    {
        get => _characterPortrait;
        set => Set(ref _characterPortrait, value);
    }

    public IReadOnlyList<ConsumablePack> ItemRequirements => _itemRequirements;

    public IReadOnlyList<ConsumablePack> OrderRewards => _orderRewards;
}
