namespace Game.Requirements;

/// <summary>Compares what a checker has measured with what a requirement asks for.</summary>
public static class RequirementExtensions
{
    /// <summary>Fractions are compared as whole numbers of this many parts, so that 0.1 equals 0.1.</summary>
    public const int PRECISION = 100000000;

    public static bool Check<T>(this Requirement<T> requirement, T value) =>
        IsEqual(requirement, EqualityComparer<T>.Default.Equals(value, requirement.Value));

    public static bool Check(this Requirement<int> requirement, int value) =>
        Check(requirement.Operator, value, requirement.Value);

    public static bool Check(this Requirement<long> requirement, long value) =>
        Check(requirement.Operator, value, requirement.Value);

    public static bool Check(this Requirement<float> requirement, float value) =>
        Check(requirement.Operator, (long)(value * PRECISION), (long)(requirement.Value * PRECISION));

    /// <summary>Compares part by part; a part that a version leaves out ranks below 0.</summary>
    public static bool Check(this Requirement<string> requirement, Version value) =>
        requirement.Operator != Operator.MOD
        && Version.TryParse(requirement.Value, out var required)
        && Check(requirement.Operator, value.CompareTo(required), 0);

    private static bool IsEqual<T>(Requirement<T> requirement, bool isEqual) => requirement.Operator switch
    {
        Operator.EQ => isEqual,
        Operator.NE => !isEqual,
        _ => false,
    };

    private static bool Check(Operator @operator, long value, long required) => @operator switch
    {
        Operator.EQ => value == required,
        Operator.NE => value != required,
        Operator.LT => value < required,
        Operator.LE => value <= required,
        Operator.GT => value > required,
        Operator.GE => value >= required,
        Operator.MOD => required switch
        {
            0 => value == 0,
            -1 => true,
            _ => value % required == 0,
        },
        _ => false,
    };
}
