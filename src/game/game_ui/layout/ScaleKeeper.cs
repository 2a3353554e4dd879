using System.Numerics;
using Engine.Drawing;

namespace Game.UI;

/// <summary>
/// Lets an element over the map shrink a little with it as the camera goes away, or it would hide what lies around.
/// </summary>
public sealed class ScaleKeeper : Component, IBeforeDraw
{
    // The map's size up to which elements have theirs, and how small they become at most.
    private const float FullSizeZoom = 9.6f;
    private const float Smallest = 0.7f;

    /// <summary>The size of such elements now.</summary>
    public static float Scale => Camera.Main is { } camera ? Math.Clamp(FullSizeZoom / camera.Size, Smallest, 1) : 1;

    public void BeforeDraw() => Transform.LocalScale = new Vector3(Scale, Scale, 1);
}
