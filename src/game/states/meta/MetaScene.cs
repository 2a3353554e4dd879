/*
 * Sets up the shared location scene as home, under its own address.
 */
using Engine.Assets;
using Game.Common;

namespace Game.Meta;

[Template(Address)]
public sealed class MetaScene() : LocationScene(isAtHome: true)
{
    public const string Address = "Assets/GameAssets/Meta/Scenes/Meta";
}
