namespace Game.Processes.Speedup;

/// <summary>Prices of waiting times.</summary>
public static class SpeedupCalculator
{
    /// <summary>Coins for skipping the time: for longer times each minute costs less, and it's never nothing.</summary>
    public static int CalculateCost(int baseCost, long secondsLeft)
    {
        var minutes = (int)MathF.Ceiling(secondsLeft / 60f);
        return Math.Max(1, (int)(MathF.Sqrt(minutes) * baseCost));
    }
}
