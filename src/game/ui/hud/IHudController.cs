namespace Core.UI;

/// <summary>Knows the HUD of the present game state.</summary>
public interface IHudController
{
    /// <summary>The present HUD, if there is one.</summary>
    IHud? Instance { set; }

    bool IsHudVisible { get; }
}
