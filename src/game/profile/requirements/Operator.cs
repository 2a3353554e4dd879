namespace Game.Requirements;

/// <summary>How a measured value is compared with the required one.</summary>
public enum Operator
{
    EQ,
    NE,
    LT,
    LE,
    GT,
    GE,

    /// <summary>The measured value is a multiple of the required one.</summary>
    MOD,
}
