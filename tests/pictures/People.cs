using System.Numerics;
using Driver;
using Engine.Assets;
using Engine.Drawing;
using Engine.Motion;
using Engine.Platform;
using Engine.Scenes;
using Game;
using SkiaSharp;

/// <summary>Everything that people can do, seen from all sides.</summary>
internal static class People
{
    private const float Apart = 2.2f;

    private static readonly (string Pictures, string View)[] s_cast =
        [("keeper", "down"), ("keeper", "up"), ("carpenter", "down"), ("carpenter", "up")];

    public static void Save(string folder, Func<string, bool> isWanted)
    {
        using var game = new HeadlessHost(() => GameProgram.Start());
        game.Until(() => game.Services.Question is not null);
        game.Services.Answer(0);
        game.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == "CoreState" && game.TryFind("InitialLoadingScreen") is null);
        var data = AssetStore.Current.LoadNow<SkeletonData>("figures/people")!;
        var stage = new Vector2(1000, 1000);
        var figures = s_cast.Select((who, i) =>
        {
            var figure = Figure.Create(who.Pictures, $"map/characters/{who.Pictures}", data);
            figure.Transform.Position = new Vector3(stage.X + (i * Apart), stage.Y, 0);
            LoadedScenes.Current.Active.Add(figure.SceneObject);
            return figure;
        }).ToArray();
        game.Find("Canvas").SetActive(false);
        Camera.Main!.Background = Color.Parse("E8D5A0");
        foreach (var deed in data.Animations.Keys.Select(name => name[..name.LastIndexOf('_')]).Distinct().Where(deed => isWanted($"people_{deed}")))
        {
            for (var i = 0; i < figures.Length; i++)
            {
                figures[i].SetAnimation($"{deed}_{s_cast[i].View}", loop: true);
            }

            game.Seconds(1);
            Camera.Main.Transform.Position = new Vector3(stage.X + (Apart * 1.5f), stage.Y + 1, 0);
            Camera.Main.Size = 6;
            Strip.Save(game, Path.Combine(folder, $"people_{deed}.png"), new SKRectI(460, 310, 1140, 530), 15);
        }
    }
}
