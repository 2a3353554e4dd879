namespace Engine.Platform;

/// <summary>The device lacks something without which no game can be shown. The message is meant for the player.</summary>
public sealed class PlatformException(string message) : Exception(message);
