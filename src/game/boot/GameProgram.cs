using Core.Common;
using Core.JsonCore;
using Engine.Assets;
using Engine.Drawing;
using Engine.Platform;
using Game.Look;
using Game.UI;

namespace Game;

/// <summary>The whole game, for whoever owns a window or stands in for one.</summary>
public static class GameProgram
{
    private static Task<AssetStore>? s_content;

    /// <summary>Begins to read what the first picture needs. Opening the window takes as long, and needs no other core.</summary>
    public static void Prepare()
    {
        s_content = Task.Run(() => AssetStore.OfProgram());
        Task.Run(() => PictureStore.Find(Panels.BACKDROP));
        Task.Run(Json.Prepare);
    }

    /// <summary>Makes the game's services and loads its first scene, or another one to look at. The first frame begins to play.</summary>
    public static void Start(string scene = StartupScene.Address)
    {
        if (s_content is not null)
        {
            AssetStore.Current = s_content.GetAwaiter().GetResult();
            s_content = null;
        }

        var container = new Container();
        container.Install<GameInstaller>();

        // The services have read most of what is needed everywhere, and done nothing yet.
        WholeContent.Demand();
        SystemServices.Current.AskInWindow = (title, message, buttons) => MessageCard.Ask(title, message, buttons, container);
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
