/*
 * Checks that RichText.Parse returns the text without its colour tags and fills a list with the
 * coloured spans, leaving malformed tags in the text.
 */
using Engine.Drawing;
using Engine.Text;

public sealed class RichTextTests
{
    private static readonly Color s_red = Color.Parse("FF0000");
    private static readonly Color s_green = Color.Parse("00FF0080");

    /// <summary>
    /// End is exclusive, and an unclosed tag runs to int.MaxValue. The emoji counts as one position
    /// although it takes two chars. Text that turns into a tag once an inner tag is removed is not
    /// parsed again.
    /// </summary>
    public static TheoryData<string, string, (int Start, int End, Color Color)[]> Texts => new()
    {
        { "no tags < at > all", "no tags < at > all", [] },
        { "<color=#FF0000>3</color><color=\"#00FF0080\">/5</color>", "3/5", [(0, 1, s_red), (1, 3, s_green)] },
        { "a<color=#FF0000>b<color=#00FF0080>c</color>d</color>e", "abcde", [(1, 4, s_red), (2, 3, s_green)] },
        { "😀<color=#FF0000>x", "😀x", [(1, int.MaxValue, s_red)] },
        { "<color=#FF00", "<color=#FF00", [] },
        { "<color=reddish>x</color>", "<color=reddish>x</color>", [] },
        { "<col<color=#00000000>or=x</color>", "<color=x", [(4, 8, Color.Clear)] },
    };

    [Theory]
    [MemberData(nameof(Texts))]
    public void Colour_tags_become_spans_and_everything_else_stays_text(
        string text, string plain, (int Start, int End, Color Color)[] spans)
    {
        var found = new List<ColorSpan>();

        Assert.Equal(plain, RichText.Parse(text, found));
        Assert.Equal(spans.Select(span => new ColorSpan(span.Start, span.End, span.Color)), found);
    }
}
