using System.Numerics;
using Core.Common.Components;
using Engine.Assets;
using Engine.Drawing;
using Game.Location;

namespace Game.Map.MapSelection;

/// <summary>One island of the map.</summary>
public sealed class LocationIconItem
{
    public const string COMING_SOON = "coming_soon";

    /// <summary>The localization key of what stands below it.</summary>
    public string Key { get; init; } = "";

    /// <summary>Empty for an island that nobody knows yet.</summary>
    public string Id { get; init; } = "";

    public AssetReference<ITemplate>? Asset { get; init; }

    public Vector2 Position { get; init; }

    /// <summary>The picture of the quest that leads there, if there is one.</summary>
    public Picture? Quest { get; init; }

    public string State { get; set; } = LocationState.ACTIVE_NEW;

    /// <summary>The end of its last day, in seconds of the game's local clock.</summary>
    public long EndTime { get; set; }

    public Action? OnClick { get; init; }

    /// <summary>Called once, when its last day is over.</summary>
    public Action<LocationIconItem>? OnEndTimer { get; init; }

    public bool IsEnded { get; set; }
}
