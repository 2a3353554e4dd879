using Core.Common;
using Engine.Assets;
using Engine.Platform;
using Game.UI;

namespace Game;

/// <summary>The whole game, for whoever owns a window or stands in for one.</summary>
public static class GameProgram
{
    /// <summary>Makes the game's services and loads its first scene, or another one to look at. The first frame begins to play.</summary>
    public static void Start(string scene = StartupScene.Address)
    {
        SystemServices.Current.AskInWindow = MessageCard.Ask;
        var container = new Container();
        container.Install<GameInstaller>();
        container.Start();
        if (container.Get<SceneLoader>().Load(scene).Error is { } error)
        {
            throw new PlatformException($"The game can't begin: {error.Message}");
        }

        // Subscribed last, after everyone who saves.
        Application.Current.Quitting += () =>
        {
            ContainerContext.Instance.Clear();
            container.Dispose();
        };
    }
}
