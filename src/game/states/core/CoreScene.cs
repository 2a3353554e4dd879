using Engine.Assets;
using Game.Common;

namespace Game.Core;

[Template(Address)]
public sealed class CoreScene : LocationScene<CoreState, CoreStateContext>
{
    public const string Address = "Assets/GameAssets/Core/Scenes/Core";
}
