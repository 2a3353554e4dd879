/// <summary>The game is to be killed at this moment.</summary>
internal sealed class KilledException : Exception;
