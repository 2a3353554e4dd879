/*
 * Keeps the player's lasting unlocks, two switches and a list of booster guids. The switches
 * change through Set, the list through UnlockBooster, which looks first so that it adds no guid
 * twice. Nothing here takes a booster out again.
 */
using Core.Items;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Profile;

/// <summary>What the player has unlocked for good.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class GameFeaturesRecord : ProfileRecord
{
    [JsonProperty("bonusItemsUnlocked")]
    private bool _bonusItemsUnlocked;

    [JsonProperty("lootboxUnlocked")]
    private bool _lootboxUnlocked;

    [JsonProperty("BoostersUnlocked")]
    private readonly List<string> _boostersUnlocked = [];

    /// <summary>Whether merges give bonus items.</summary>
    public bool BonusItemsUnlocked
    {
        get => _bonusItemsUnlocked;
        set => Set(ref _bonusItemsUnlocked, value);
    }

    public bool LootboxUnlocked
    {
        get => _lootboxUnlocked;
        set => Set(ref _lootboxUnlocked, value);
    }

    /// <summary>False when it was unlocked before.</summary>
    public bool UnlockBooster(ItemReference booster)
    {
        if (IsBoosterUnlocked(booster))
        {
            return false;
        }

        _boostersUnlocked.Add(booster.Guid);
        // The list changes in place, past Set, so the record has to be marked by hand.
        SetDirty();
        return true;
    }

    public bool IsBoosterUnlocked(ItemReference booster) => _boostersUnlocked.Contains(booster.Guid);
}
