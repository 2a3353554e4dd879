namespace Engine;

/// <summary>How much a line of the log matters.</summary>
public enum LogLevel
{
    /// <summary>Says what happens.</summary>
    Info,

    /// <summary>Something is odd, and the game copes.</summary>
    Warning,

    /// <summary>Something that should work doesn't.</summary>
    Error,

    /// <summary>An exception that nobody handled further up.</summary>
    Exception,
}

/// <summary>One line of the log.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, Exception? Exception);

/// <summary>The game's log. May be called from any thread.</summary>
public static class Log
{
    /// <summary>Told every line, on the thread that wrote it.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>Says what happens.</summary>
    public static void Info(string text) => Write(new LogLine(LogLevel.Info, text, null));

    /// <summary>Reports something odd with which the game copes.</summary>
    public static void Warning(string text) => Write(new LogLine(LogLevel.Warning, text, null));

    /// <summary>Reports something that should work and doesn't.</summary>
    public static void Error(string text) => Write(new LogLine(LogLevel.Error, text, null));

    /// <summary>Reports an exception that ends here.</summary>
    public static void Exception(Exception exception, string? text = null) =>
        Write(new LogLine(LogLevel.Exception, text ?? exception.Message, exception));

    private static void Write(LogLine line) => Written?.Invoke(line);
}
