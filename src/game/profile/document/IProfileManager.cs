namespace Core.PlayerProfile;

/// <summary>The player's saved progress, as every other part of the game sees it.</summary>
public interface IProfileManager
{
    string UserID { get; }

    string UserSeed { get; }

    long SaveID { get; }

    Version InstallVersion { get; }

    Version CurrentVersion { get; }

    long Timestamp { get; }

    long Timespend { get; }

    long Timelapse { get; set; }

    /// <summary>
    /// The profile's one record of this class, made when it is missing. It may be kept for the whole run.
    /// </summary>
    TRecord Get<TRecord>()
        where TRecord : ProfileRecord, new();

    /// <summary>Saves at the end of this frame, or at once when forced and no other save runs.</summary>
    void Save(bool force);
}
