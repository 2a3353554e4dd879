using Game.Kovra;
using Game.Merge.Configs;
using Game.UI;

namespace Game.Merge;

/// <summary>The merge board of the location that the player is in.</summary>
public interface IMergeContext
{
    MergeExpeditionAssetsConfig? AssetsConfig { get; }

    MergeExpeditionConfig Config { get; }

    MergeRecord Record { get; }

    /// <summary>Whether the player sees the board.</summary>
    bool IsBoardOpen { get; set; }

    MergeScreen? MergeScreen { get; set; }
}
