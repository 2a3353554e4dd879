using Engine.Assets;
using Game.UI;

namespace Game.Merge.Configs;

/// <summary>How items move on the board. The two bounces are sizes over time, the others ways over time.</summary>
public sealed class BoardCellAnimConfig : ConfigAsset
{
    private readonly AnimationCurveData _defaultFlyAnimData = AnimationCurveData.None;
    private readonly AnimationCurveData _fastFlyAnimData = AnimationCurveData.None;
    private readonly AnimationCurveData _returnAnimData = AnimationCurveData.None;
    private readonly AnimationCurveData _bounceAnimData = AnimationCurveData.None;
    private readonly AnimationCurveData _bounceAppearAnimData = AnimationCurveData.None;

    public AnimationCurveData DefaultFly => _defaultFlyAnimData;

    public AnimationCurveData FastFly => _fastFlyAnimData;

    public AnimationCurveData Return => _returnAnimData;

    public AnimationCurveData Bounce => _bounceAnimData;

    public AnimationCurveData BounceAppear => _bounceAppearAnimData;
}
