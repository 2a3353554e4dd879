namespace Game.Processes.Speedup;

/// <summary>Prices of waiting times.</summary>
public static class SpeedupCalculator
{
    /// <summary>Coins for skipping the time: for longer times each minute costs less, and it's never nothing.</summary>
    public static int CalculateCost(int baseCost, long secondsLeft) =>
        Math.Max(1, (int)(Math.Sqrt(Math.Ceiling(secondsLeft / 60.0)) * baseCost));
}
