using Engine.Assets;

namespace Game;

/// <summary>Loads what the services of the game and of every scene can't start without.</summary>
public sealed class InstallersFindTheirConfigs : IContentRule
{
    public void Check(ContentCheck content)
    {
        using var game = new Container();
        game.Install<GameInstaller>();
        foreach (var (template, place) in content.Find<SceneTemplate>())
        {
            var scene = new Scene(place, isAsleep: true);
            template.Build(scene);
            using var services = new Container(game);
            template.Install(services, scene);
        }
    }
}
