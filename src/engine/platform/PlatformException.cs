namespace Engine.Platform;

/// <summary>Something around the game is missing or in the way, and it can't go on. The message is meant for the player.</summary>
public sealed class PlatformException(string message) : Exception(message);
