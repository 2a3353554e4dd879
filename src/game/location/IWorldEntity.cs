namespace Game.Location;

/// <summary>Something that stands on a cell of the map.</summary>
public interface IWorldEntity : IPivotProvider
{
    AxialPosition AxialPosition { get; set; }
}

/// <summary>Something that the map knows by a number.</summary>
public interface IInstance
{
    int InstanceId { get; set; }

    void Destroy();
}
