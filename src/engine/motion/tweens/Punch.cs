namespace Engine.Motion;

/// <summary>A shake that dies away: out to 1, past the start to the other side, and back to rest.</summary>
internal static class Punch
{
    /// <param name="swings">How often it changes sides.</param>
    /// <param name="elasticity">How far it swings to the other side: 0 not at all, 1 as far as to its own.</param>
    public static Func<float, float> Shape(int swings, float elasticity) => time =>
    {
        if (time is <= 0 or >= 1)
        {
            return 0;
        }

        var swing = MathF.Sin(time * swings * MathF.PI) * (1 - time);
        return swing < 0 ? swing * elasticity : swing;
    };
}
