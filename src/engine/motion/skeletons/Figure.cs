using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>Builds figures from pictures whose parts are groups with names of their own.</summary>
public static class Figure
{
    /// <summary>
    /// Makes a figure of the map. The view "down" of "map/characters/keeper" is the picture
    /// "map/characters/keeper_down"; its part "head" turns around the pivot of "map/characters/keeper_down#head".
    /// </summary>
    public static Skeleton Create(string name, string pictures, SkeletonData data)
    {
        var figure = new SceneObject(name);
        figure.Add<SortingGroup>();
        foreach (var view in data.Views)
        {
            var side = Child(figure, view);
            var whole = PictureStore.Get($"{pictures}_{view}");
            foreach (var part in data.Order)
            {
                var sprite = Child(side, part).Add<SpriteRenderer>();
                sprite.PictureUnits = data.PictureUnits;
                if (data.Tools.TryGetValue(part, out var tool))
                {
                    sprite.Picture = PictureStore.Get(tool);
                    continue;
                }

                sprite.Picture = PictureStore.Get($"{whole.Name}#{part}");
                var place = (sprite.Picture.Pivot - whole.Pivot) * whole.Size / data.PictureUnits;
                sprite.Transform.LocalPosition = new Vector3(place, 0);
            }
        }

        var skeleton = figure.Add<Skeleton>();
        skeleton.Data = data;
        return skeleton;
    }

    private static SceneObject Child(SceneObject parent, string name)
    {
        var child = new SceneObject(name);
        child.Transform.SetParent(parent.Transform);
        return child;
    }
}
