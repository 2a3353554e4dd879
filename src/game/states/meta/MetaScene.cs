using Engine.Assets;
using Game.Common;

namespace Game.Meta;

[Template(Address)]
public sealed class MetaScene : LocationScene<MetaState, MetaStateContext>
{
    public const string Address = "Assets/GameAssets/Meta/Scenes/Meta";
}
