namespace Core.Common.Extensions;

public static partial class TextExtensions
{
    /// <summary>
    /// Compares texts as people sort them: "item2" comes before "item10", and a blank text before all others.
    /// </summary>
    public static int NaturalCompare(this string? a, string? b)
    {
        if (string.IsNullOrWhiteSpace(a) || string.IsNullOrWhiteSpace(b))
        {
            return string.IsNullOrWhiteSpace(b).CompareTo(string.IsNullOrWhiteSpace(a));
        }

        // A number counts as a whole, also where only its last digits differ.
        var start = a.AsSpan().CommonPrefixLength(b);
        while (start > 0 && char.IsAsciiDigit(a[start - 1]))
        {
            start--;
        }

        var (i, j) = (start, start);
        while (i < a.Length && j < b.Length)
        {
            var order = (char.IsAsciiDigit(a[i]), char.IsAsciiDigit(b[j])) switch
            {
                (true, true) => CompareNumbers(TakeNumber(a, ref i), TakeNumber(b, ref j)),
                (true, false) => -1,
                (false, true) => 1,
                _ => a[i++] - b[j++],
            };
            if (order != 0)
            {
                return order;
            }
        }

        return a.Length - b.Length;
    }

    private static ReadOnlySpan<char> TakeNumber(string text, ref int index)
    {
        var start = index;
        while (index < text.Length && char.IsAsciiDigit(text[index]))
        {
            index++;
        }

        return text.AsSpan(start, index - start).TrimStart('0');
    }

    // However long they are.
    private static int CompareNumbers(ReadOnlySpan<char> a, ReadOnlySpan<char> b) =>
        a.Length == b.Length ? a.SequenceCompareTo(b) : a.Length - b.Length;
}
