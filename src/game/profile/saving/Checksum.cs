using System.Buffers;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Engine.Files;

namespace Core.PlayerProfile;

/// <summary>
/// The last member of a saved game's text, by which damage shows. Blanks and line ends don't count: programs that copy a text may
/// change them, and nothing is lost.
/// </summary>
public static partial class Checksum
{
    private static readonly SearchValues<byte> s_blanks = SearchValues.Create(" \t\r\n"u8);

    /// <summary>Adds it to a text that has just been written.</summary>
    public static void Add(MemoryStream text)
    {
        // It stands before the last bracket.
        text.SetLength(text.Length - 1);
        var checksum = Compute(text.GetBuffer().AsSpan(0, (int)text.Length));
        text.Write(SafeFile.Utf8.GetBytes($$""","Checksum":"{{checksum}}"}"""));
    }

    /// <summary>Takes it off a text. Answers whether it fits, or null where there is none.</summary>
    public static bool? Remove(ref string text)
    {
        var last = LastMember().Match(text);
        if (!last.Success)
        {
            return null;
        }

        var fits = last.Groups[1].Value == Compute(SafeFile.Utf8.GetBytes(text, 0, last.Index));
        text = text.Remove(last.Index, last.Length);
        return fits;
    }

    // Known by its place and length, since its name may be damaged, too.
    [GeneratedRegex("""
        ,\s*"[^"]*"\s*:\s*"([^"]{64})"(?=\s*}\s*\z)
        """, RegexOptions.RightToLeft)]
    private static partial Regex LastMember();

    // A file may begin with a byte-order mark.
    private static string Compute(ReadOnlySpan<byte> text)
    {
        text = text.TrimStart(Encoding.UTF8.Preamble);
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var part in text.SplitAny(s_blanks))
        {
            hash.AppendData(text[part]);
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
