using Engine.Assets;

namespace Game.Kovra;

public sealed class MergeHintConfig : ConfigAsset
{
    private readonly float _delayInSec;

    /// <summary>How long the player does nothing before the board suggests something.</summary>
    public float DelayInSec => _delayInSec;
}
