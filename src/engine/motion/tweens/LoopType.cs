namespace Engine.Motion;

/// <summary>How a repeated motion begins its next round. The numbers are used in content.</summary>
public enum LoopType
{
    /// <summary>From the start again.</summary>
    Restart = 0,

    /// <summary>Back the way it came.</summary>
    Yoyo = 1,

    /// <summary>Onward from where the last round ended; a sequence starts again.</summary>
    Incremental = 2,
}
