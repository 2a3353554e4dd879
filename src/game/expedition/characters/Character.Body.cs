using Engine.Drawing;
using Game.Characters3D.Navigation;
using Game.Location;

namespace Game.Expedition.Entities.Behaviours;

/// <summary>How they go about.</summary>
public sealed partial class Character
{
    private readonly float _cellMoveDuration = 0.75f;
    private readonly float _cellRunDuration = 0.35f;
    private readonly uint _maxPathLength = 12;
    private readonly uint _maxPathForWalk = 4;
    private readonly AxialSize _minRadius = new(1, 1);
    private readonly AxialSize _maxRadius = new(3, 3);
    private readonly NavigationMoveType _moveType;
    private readonly bool _isPreferred;

    public float CellMoveDuration => _cellMoveDuration * Haste;

    public float CellRunDuration => _cellRunDuration * Haste;

    public uint MaxPathLength => _maxPathLength;

    /// <summary>How many cells they walk; they run where it is further.</summary>
    public uint MaxPathForWalk => _maxPathForWalk;

    public NavigationMoveType MoveType => _moveType;

    /// <summary>Whether they are asked first when several could do it.</summary>
    public bool IsPreferred => _isPreferred;

    // However fast the game runs, people take their time. While it stands still they mustn't leap.
    private static float Haste => Clock.Current.Scale > 0 ? Clock.Current.Scale : 1;

    public bool IsVisible => SceneObject.Get<SortingGroup>() is { IsVisible: true };
}
