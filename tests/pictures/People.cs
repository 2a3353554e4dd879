/*
 * Saves strips of the people's animations, first on a bare stage and then in the played game. Save
 * needs only the asset store: it sets up a camera and a row of figures, and plays each wanted deed
 * on all of them at once. SaveLife starts a game without the story and makes the keeper walk and
 * work by tapping the map. Both ask isWanted before they record a strip, and Strip.Save moves the
 * game on while it records.
 */
using System.Numerics;
using Driver;
using Engine.Assets;
using Engine.Drawing;
using Engine.Motion;
using Engine.Platform;
using Engine.Scenes;
using Game.Expedition;
using Game.Expedition.Entities;
using SkiaSharp;

/// <summary>Everything that people can do, seen from all sides.</summary>
internal static class People
{
    /// <summary>
    /// Pictures picks the folder of a figure's images, View the ending of its animation names. The
    /// order counts: entry i belongs to figure i and sets its place in the row.
    /// </summary>
    private static readonly (string Pictures, string View)[] s_cast =
        [("keeper", "down"), ("keeper", "up"), ("carpenter", "down"), ("carpenter", "up")];

    public static void Save(string folder, Func<string, bool> isWanted)
    {
        using var game = new HeadlessHost(() => AssetStore.Current = AssetStore.OfProgram());
        var stage = LoadedScenes.Current.Active;
        var camera = stage.Create("Camera").Add<Camera>();
        camera.Size = 4.5f;
        camera.Background = Color.Parse("E8D5A0");
        var data = AssetStore.Current.LoadNow<SkeletonData>("figures/people")!;
        var figures = s_cast.Select((who, i) =>
        {
            var figure = Figure.Create(who.Pictures, $"map/characters/{who.Pictures}", data);
            // Centres the four figures around zero: i from 0 to 3 gives x = -2.7, -0.9, 0.9 and
            // 2.7.
            figure.Transform.Position = new Vector3((i - 1.5f) * 1.8f, -1, 0);
            stage.Add(figure.SceneObject);
            return figure;
        }).ToArray();
        // Cuts the view off each name, so walk_down and walk_up would both give walk, and Distinct
        // keeps one. A name without an underscore makes the slice throw.
        foreach (var deed in data.Animations.Keys.Select(name => name[..name.LastIndexOf('_')]).Distinct())
        {
            if (!isWanted($"people_{deed}"))
            {
                continue;
            }

            for (var i = 0; i < figures.Length; i++)
            {
                var name = $"{deed}_{s_cast[i].View}";
                // A deed that has no animation for this view is played as seen from the front, so
                // the down version must exist.
                figures[i].SetAnimation(data.Animations.ContainsKey(name) ? name : $"{deed}_down", loop: true);
            }

            Strip.Save(game, Path.Combine(folder, $"people_{deed}.png"), new SKRectI(420, 310, 1180, 580), 15);
        }
    }

    /// <summary>The same as the player sees it: a walk, and work on whatever stands near.</summary>
    public static void SaveLife(string folder, Func<string, bool> isWanted)
    {
        (string Name, string Thing)[] deeds =
            [("people_at_wood", "P_001PE_Driftwood"), ("people_at_grass", "P_001PE_Tuft")];
        using var game = new HeadlessHost(Story.StartWithout);
        game.Until(() => game.Services.Question is not null);
        game.Services.Answer(0);
        game.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == "CoreState" && game.TryFind("InitialLoadingScreen") is null);
        game.Seconds(1);
        var map = Get<IExpeditionContext>().Model!.Map!;
        // Single throws unless exactly one entity carries the tag.
        var keeper = map.Entities.Single(entity => entity.Tags.Contains("Keeper"));
        if (isWanted("people_on_the_way"))
        {
            game.Tap(game.PointOf(keeper.SceneObject) + new Vector2(-150, 90));
            Save("people_on_the_way", 20);
            // Measured anew from where the keeper stands after the first strip, to the other side.
            game.Tap(game.PointOf(keeper.SceneObject) + new Vector2(150, -60));
            Save("people_turn_round", 20);
        }

        foreach (var (name, thing) in deeds.Where(deed => isWanted(deed.Name)))
        {
            // Takes the nearest such thing to the keeper; First throws if the map has none.
            var place = game.PointOf(map.Entities.Where(entity => entity.EntityConfig.Id == thing)
                .SortByDistanceToEntity(keeper).First().SceneObject);
            game.Tap(place);
            game.Seconds(0.5);
            game.Tap(place);
            Save(name, 40);
            game.Seconds(3);
        }

        void Save(string name, int pictures)
        {
            var here = game.PointOf(keeper.SceneObject);
            // Keeps the 400 by 300 part inside a 1600 by 900 screen: with the keeper at x = 100,
            // -100 becomes 0. The part is fixed before the strip begins, so the keeper moves
            // within it and isn't followed.
            var part = SKRectI.Create((int)Math.Clamp(here.X - 200, 0, 1200), (int)Math.Clamp(here.Y - 170, 0, 600), 400, 300);
            Strip.Save(game, Path.Combine(folder, name + ".png"), part, pictures);
        }
    }
}
