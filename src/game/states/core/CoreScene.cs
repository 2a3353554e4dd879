/*
 * Gives the expedition scene its address and marks it as away from home.
 */
using Engine.Assets;
using Game.Common;

namespace Game.Core;

[Template(Address)]
public sealed class CoreScene() : LocationScene(isAtHome: false)
{
    public const string Address = "Assets/GameAssets/Core/Scenes/Core";
}
