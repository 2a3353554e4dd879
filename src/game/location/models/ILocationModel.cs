namespace Game.Location;

/// <summary>A location: what designers wrote of it and what the player made of it.</summary>
public interface ILocationModel : IDisposable
{
    string ID { get; }

    /// <summary>There while the player is in the location.</summary>
    LocationAssetsConfig? AssetsConfig { get; set; }

    LocationConfig Config { get; }

    LocationRecord Record { get; }

    /// <summary>
    /// Adds the location's own texts to the game's, before those of other locations, until the model is disposed. It may serve
    /// again at any time.
    /// </summary>
    void ServeTexts();
}

/// <summary>Makes the models and records of one kind of locations.</summary>
public interface ILocationFactory
{
    bool CanCreate(LocationConfig config);

    ILocationModel Create(LocationConfig config, LocationRecord record);

    LocationRecord? Create(LocationConfig config);
}

/// <summary>The location that the player is in.</summary>
public interface ILocationContext
{
    /// <summary>Cancelled when the player leaves.</summary>
    CancellationTokenSource? CancellationTokenSource { get; }

    /// <summary>The GUID of the location's view, the key of the saved camera.</summary>
    string LocationGuid { get; }

    ILocationModel? LocationModel { get; }

    ILocationBase? LocationBase { get; }
}
