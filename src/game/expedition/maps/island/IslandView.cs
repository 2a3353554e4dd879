using System.Numerics;
using Engine.Assets;
using Engine.Drawing;

namespace Game.Expedition.Maps;

/// <summary>
/// An island as designers draw it, cell by cell. Places are counted in cells; the middle of the first cell is [0.5, 0.5].
/// </summary>
public sealed class IslandView : ConfigAsset, ITemplate
{
    // The camera sees a little less than what is drawn, so that no one looks behind the clouds.
    private const float Rim = 1.5f;

    [Needed]
    private readonly List<string> _ground = [];
    private readonly List<IslandLayer> _layers = [];
    private readonly Vector2 _firstLook;
    private readonly float _firstSize = 9;

    /// <summary>Drawn in letters, as <see cref="IslandGround"/> knows them.</summary>
    public IReadOnlyList<string> Ground => _ground;

    public IReadOnlyList<IslandLayer> Layers => _layers;

    public SceneObject Build()
    {
        var island = new SceneObject(AssetName);
        var grid = island.Add<TileGrid>();
        var ground = new IslandGround(_ground);
        ground.Lay(island);
        IslandAnswers.Lay(island, ground.Bounds, _ground);
        island.Add(new Map
        {
            Grid = grid,
            Ground = ground.GetFlags(),
            Layers = [.. _layers.Select(layer => layer.Lay(island))],
            Bounds = new Bounds(ground.Bounds.Min + new Vector2(Rim), ground.Bounds.Max - new Vector2(Rim)),
            OriginPosition = Place.Of(_firstLook),
            OriginSize = _firstSize,
        });
        return island;
    }
}
