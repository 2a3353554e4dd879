using Engine.Assets;

namespace Game.Location.Extensions;

/// <summary>
/// A config of which there is one for the whole game, in the folder "Resources" under its class's name. It ends with
/// the assets of the running game.
/// </summary>
public abstract class ScriptableSingleton<T> : ConfigAsset
    where T : ScriptableSingleton<T>
{
    private static T? s_instance;
    private static AssetStore? s_assets;

    public static T? Instance
    {
        get
        {
            if (!ReferenceEquals(s_assets, AssetStore.Current))
            {
                s_assets = AssetStore.Current;
                s_instance = s_assets?.LoadResource<T>(typeof(T).Name);
            }

            return s_instance;
        }
    }
}
