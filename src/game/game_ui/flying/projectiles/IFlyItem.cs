using System.Numerics;
using Core.Audio;
using Engine.Drawing;

namespace Game.FlyItems;

/// <summary>What a projectile can do for its flight. One without this flies as it is.</summary>
public interface IFlyItem
{
    /// <summary>Heard as the flight begins.</summary>
    AudioReference? FlySound { get; }

    /// <summary>Gets ready to appear.</summary>
    void OnFlyStart();

    void SetOrder(int order);

    /// <summary>The way from what one sees of it to its own position.</summary>
    Vector3 GetVisualCenter();

    void SetIcon(Picture? icon);
}
