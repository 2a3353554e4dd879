/*
 * Keeps the consent state as JSON under State, and its setter passes values to Set only until
 * Accepted is reached, after which even Unknown is ignored.
 */
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Core.GDPR;

/// <summary>What the player has answered. An acceptance stays.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class GDPRProfile : ProfileRecord
{
    [JsonProperty("State")]
    private GDPRAcceptState _state;

    public GDPRAcceptState State
    {
        get => _state;
        set
        {
            if (_state != GDPRAcceptState.Accepted)
            {
                Set(ref _state, value);
            }
        }
    }
}
