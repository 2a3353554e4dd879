using Engine.Drawing;

namespace Engine.Text;

/// <summary>A stretch of a text, counted in characters, that has a colour of its own.</summary>
internal readonly record struct ColorSpan(int Start, int End, Color Color);

/// <summary>Reads the one tag that texts may carry, &lt;color=#RRGGBBAA&gt;…&lt;/color&gt;.</summary>
internal static class RichText
{
    private const string Opening = "<color=";
    private const string Closing = "</color>";

    /// <summary>The text without its tags, and what they colour, inner tags after outer ones.</summary>
    public static string Parse(string text, List<ColorSpan> spans)
    {
        spans.Clear();
        if (!text.Contains(Opening, StringComparison.Ordinal))
        {
            return text;
        }

        var plain = new System.Text.StringBuilder(text.Length);
        var open = new Stack<int>();
        var characters = 0;
        for (var i = 0; i < text.Length;)
        {
            var rest = text.AsSpan(i);
            if (TryReadOpening(rest, out var color, out var length))
            {
                open.Push(spans.Count);
                spans.Add(new ColorSpan(characters, int.MaxValue, color));
                i += length;
            }
            else if (open.Count > 0 && rest.StartsWith(Closing))
            {
                var index = open.Pop();
                spans[index] = spans[index] with { End = characters };
                i += Closing.Length;
            }
            else
            {
                characters += char.IsLowSurrogate(text[i]) ? 0 : 1;
                plain.Append(text[i++]);
            }
        }

        return plain.ToString();
    }

    private static bool TryReadOpening(ReadOnlySpan<char> text, out Color color, out int length)
    {
        color = default;
        length = 0;
        if (!text.StartsWith(Opening))
        {
            return false;
        }

        length = text.IndexOf('>') + 1;
        return length > 0 && Color.TryParse(text[Opening.Length..(length - 1)].Trim('"'), out color);
    }
}
