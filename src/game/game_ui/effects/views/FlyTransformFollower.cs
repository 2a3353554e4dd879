using System.Numerics;
using Game.FlyItems;

namespace Game.Effects.View;

/// <summary>Keeps a projectile so that what one sees of it lies at the target.</summary>
public sealed class FlyTransformFollower : TransformFollower
{
    private Vector3 _offset;

    protected override void OnSetTarget()
    {
        // Its middle can be measured once it has the target's size.
        base.OnSetTarget();
        _offset = SceneObject.Get<IFlyItem>()?.GetVisualCenter() ?? Vector3.Zero;
        base.OnSetTarget();
    }

    protected override void SetPosition(Vector3 position) => base.SetPosition(position + _offset);
}
