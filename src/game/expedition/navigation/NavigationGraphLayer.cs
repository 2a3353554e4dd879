/*
 * Paints every cell of a navigation graph on a tile map, coloured by the Id of its area.
 * LateUpdate compares version numbers and repaints everything only after a change, however many
 * changes came in between.
 */
using Engine.Drawing;

namespace Game.Expedition.Navigation;

/// <summary>Paints each area in a colour of its own, for those who wonder why nobody gets there.</summary>
public sealed class NavigationGraphLayer : Component, ILateUpdate
{
    private const int Colours = 90;

    private readonly Tile _tile = new() { Pictures = [PictureStore.Get("map/ground/cell")] };
    private TileMap _tileMap = null!;
    /// <summary>
    /// The graph's Version starts at 0, so -1 makes sure of a first painting.
    /// </summary>
    private int _drawnVersion = -1;

    public required NavigationGraph Graph { get; init; }

    /// <summary>Whether the graph has changed since it was painted.</summary>
    public bool IsDirty => _drawnVersion != Graph.Version;

    /// <summary>
    /// The remainder by 3 picks red, green or blue, so consecutive Ids differ clearly; strength
    /// runs from 0.5 to just under 1. Id 100 gives number 10, thus green at about 0.56. Colours
    /// repeat after 90 Ids.
    /// </summary>
    public static Color GetColor(int navigationAreaID)
    {
        var number = navigationAreaID % Colours;
        var strength = (number / 180f) + 0.5f;
        var color = (number % 3) switch
        {
            0 => new Color(strength, 0, 0),
            1 => new Color(0, strength, 0),
            _ => new Color(0, 0, strength),
        };
        return color.WithAlpha(0.9f);
    }

    public void LateUpdate()
    {
        if (IsDirty)
        {
            _drawnVersion = Graph.Version;
            Draw();
        }
    }

    protected override void OnCreate() =>
        _tileMap = SceneObject.Add(new TileMap { SortingLayer = SortingLayer.Ground, SortingOrder = int.MaxValue });

    /// <summary>
    /// The tile map is a component of its own, so it has to be switched along with this one.
    /// </summary>
    protected override void OnEnable() => _tileMap.IsEnabled = true;

    protected override void OnDisable() => _tileMap.IsEnabled = false;

    private void Draw()
    {
        // Without this, cells that have closed since would stay painted.
        _tileMap.Clear();
        foreach (var area in Graph.NavigationAreas)
        {
            foreach (var cell in area.AxialPositions)
            {
                _tileMap[cell] = _tile;
                _tileMap.SetColor(cell, GetColor(area.Id));
            }
        }
    }
}
