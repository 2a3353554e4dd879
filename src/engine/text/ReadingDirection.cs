using System.Globalization;

namespace Engine.Text;

/// <summary>Tells in which direction a text reads.</summary>
internal static class ReadingDirection
{
    /// <summary>Whether the first letter is of a script that runs from right to left; none for a text without letters.</summary>
    public static bool? IsRightToLeft(string text)
    {
        foreach (var character in text)
        {
            if (character is (>= '\u0590' and <= '\u08FF') or (>= '\uFB1D' and <= '\uFDFF') or (>= '\uFE70' and <= '\uFEFC')
                && !char.IsDigit(character))
            {
                return true;
            }

            if (char.IsLetter(character) || char.GetUnicodeCategory(character) == UnicodeCategory.Surrogate)
            {
                return false;
            }
        }

        return null;
    }
}
