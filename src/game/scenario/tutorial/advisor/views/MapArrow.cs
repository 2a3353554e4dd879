using System.Numerics;
using Engine.Assets;

namespace Game.Expedition.Advisor;

[Template(MapArrowModel.PATH)]
public sealed class MapArrow : AdvisorPointerBase<MapArrowModel>
{
    protected override Flow ShowInitiation()
    {
        Transform.LocalEuler = new Vector3(0, 0, Model.Rotation);
        return base.ShowInitiation();
    }

    private static SceneObject Build() =>
        PointerBuilder.Arrow("MapArrow", static (target, animator) => new MapArrow { Target = target, Animator = animator });
}
