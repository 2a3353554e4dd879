using Core.Common.Scopes;
using Game.Location;

namespace Game.Expedition.Navigation;

/// <summary>Cells that can be reached from each other. It lives until the graph changes: don't keep it.</summary>
public sealed class NavigationArea
{
    private readonly List<AxialPosition> _axialPositions = new(1);

    public int Id { get; private set; }

    public List<AxialPosition> AxialPositions => _axialPositions;

    public static NavigationArea Create(int id)
    {
        var area = PoolUtility<NavigationArea>.Pull();
        area.Id = id;
        return area;
    }

    public void Destroy()
    {
        _axialPositions.Clear();
        PoolUtility<NavigationArea>.Push(this);
    }
}
