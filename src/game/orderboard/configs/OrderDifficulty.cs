namespace Game.OrderBoard.Configs;

public enum OrderDifficulty
{
    Easy = 0,
    Hard = 1,
}

public static class OrderDifficultyExtensions
{
    /// <summary>What it is called in saved games and reports.</summary>
    public static string Name(this OrderDifficulty difficulty) => difficulty == OrderDifficulty.Hard ? "hard" : "easy";
}
