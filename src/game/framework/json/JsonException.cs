/*
 * Reports JSON failures under one exception class that can say where in the document they
 * happened. Given a reader, it adds the path to the message, and the line and position if the
 * reader tracks them. ThrowUnless uses this to check the current token without moving the reader.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Core.JsonCore;

/// <summary>JSON that can't be written or read, and where.</summary>
public class JsonException : JsonSerializationException
{
    public JsonException(string message)
        : base(message)
    {
    }

    public JsonException(string message, Exception? inner)
        : base(message, inner!)
    {
    }

    public JsonException(string message, JsonReader reader, Exception? inner = null)
        : base(
            WithPlace(message, reader),
            reader.Path,
            Lines(reader)?.LineNumber ?? 0,
            Lines(reader)?.LinePosition ?? 0,
            inner)
    {
    }

    /// <summary>Ends the reading of something that begins with another token than it should.</summary>
    internal static void ThrowUnless(JsonToken expected, JsonReader reader)
    {
        if (reader.TokenType != expected)
        {
            throw new JsonException($"Unexpected token {reader.TokenType} in place of {expected}.", reader);
        }
    }

    /// <summary>
    /// Implementing the interface isn't enough, as a reader may still have no line information.
    /// Null then becomes 0 and 0 in the constructor and drops that part of the message.
    /// </summary>
    private static IJsonLineInfo? Lines(JsonReader reader) => reader is IJsonLineInfo lines && lines.HasLineInfo() ? lines : null;

    private static string WithPlace(string message, JsonReader reader)
    {
        if (!message.EndsWith(Environment.NewLine, StringComparison.Ordinal))
        {
            message = message.Trim();
            message += message.EndsWith('.') ? " " : ". ";
        }

        var place = Lines(reader) is { } lines
            ? string.Create(CultureInfo.InvariantCulture, $", line {lines.LineNumber}, position {lines.LinePosition}")
            : "";
        return $"{message}Path '{reader.Path}'{place}.";
    }
}
