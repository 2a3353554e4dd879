/*
 * Tells the shared merge state which location, scene, controller and HUD make up the home.
 */
using Game.Common;
using Game.Meta.UI;

namespace Game.Meta;

/// <summary>The player is at home.</summary>
public sealed class MetaState : MergeGameState<MetaStateContext, MetaHUD>
{
    public const string HOME = "M_001ML";

    /// <summary>
    /// Adds the home's audio to the configs of the base, which stay in use.
    /// </summary>
    protected override IReadOnlyList<string> AudioConfigs =>
        [.. base.AudioConfigs, "Assets/GameAssets/Meta/Configs/AudioConfig"];

    protected override string LocationID => HOME;

    protected override string Scene => MetaScene.Address;

    protected override LocationController Controller { get; } = new MetaController();

    protected override string HUD => MetaHUD.Address;
}
