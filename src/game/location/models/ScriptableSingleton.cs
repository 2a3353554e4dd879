using Engine.Assets;

namespace Game.Location.Extensions;

/// <summary>A config of which there is one for the whole game, in the folder "Resources" under its class's name.</summary>
public abstract class ScriptableSingleton<T> : ConfigAsset
    where T : ScriptableSingleton<T>
{
    public static T? Instance => field ??= AssetStore.Current.LoadResource<T>(typeof(T).Name);
}
