using Engine.Assets;

namespace Adjust;

/// <summary>What the attribution service calls the game and its events.</summary>
public sealed class AdjustTokensConfig : ConfigAsset
{
    private readonly Dictionary<string, string> _appTokens = [];
    private readonly List<Token> _tokens = [];

    /// <summary>The game's token on each platform that has the service.</summary>
    public IReadOnlyDictionary<string, string> AppTokens => _appTokens;

    /// <summary>The tokens of events by their names. Of two with the same name the last one counts.</summary>
    public IReadOnlyDictionary<string, string> Tokens
    {
        get
        {
            var tokens = new Dictionary<string, string>();
            foreach (var token in _tokens)
            {
                if (!tokens.TryAdd(token.Name, token.ID))
                {
                    Log.Warning($"[Adjust] The event '{token.Name}' has more than one token; {token.ID} is used");
                    tokens[token.Name] = token.ID;
                }
            }

            return tokens;
        }
    }

    public sealed class Token
    {
        private readonly string _name = "";
        private readonly string _id = "";

        public string Name => _name;

        public string ID => _id;
    }
}
