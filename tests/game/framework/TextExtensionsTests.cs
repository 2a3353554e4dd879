/*
 * Checks the text extensions by calling them directly, with no game set up. One test compares a
 * whole list of conversions at once, one covers input that gives a default or an exception, and
 * one sorts names with NaturalCompare.
 */
using System.Xml;
using Core.Common.Extensions;

public sealed class TextExtensionsTests
{
    [Fact]
    public void Texts_take_the_forms_that_their_readers_need() => Assert.Equal(
        ["Hello world", "a bC", "hello_world", "a_bc", "Élan", "1 234 567", "-1 234", "Zoë 7! 桜", @"a\nb\nc", "a\nb"],
        [
            "HelloWorld".ToSentenceCase(),
            "aBC".ToSentenceCase(),
            "HelloWorld".ToSnakeCase(),
            "ABC".ToSnakeCase(),
            "élan".FirstCharToUpper(),
            1234567.ToNumberGroups(),
            (-1234).ToNumberGroups(),
            "Zoë 🦊7!🌸 桜".RemoveEmoji(),
            "a\r\nb\rc".EncodeNewLines(),
            @"a\nb".DecodeNewLines(),
        ]);

    [Fact]
    public void Numbers_and_documents_that_cannot_be_read_are_errors()
    {
        // The text NaN reads as 0, while 1.5 throws and is quoted in the message.
        Assert.Equal((12, 0), ("12".GetInt(), "NaN".GetInt()));
        Assert.Equal("Can't parse: 1.5 to int!", Assert.Throws<FormatException>(() => "1.5".GetInt()).Message);
        Assert.Equal("b", "<a><b/></a>".ToXML()!.Root!.Elements().Single().Name);
        Assert.Null("".ToXML());
        Assert.Throws<XmlException>(() => """<!DOCTYPE a [<!ENTITY b SYSTEM "file:///etc/hosts">]><a>&b;</a>""".ToXML());
        Assert.Throws<ArgumentException>("input", () => "".FirstCharToUpper());
    }

    [Fact]
    public void Texts_with_numbers_sort_as_people_count()
    {
        string[] sorted =
        [
            " ", "a1b", "a01c", "file", "file9", "file9a", "file10", "file10b", "file99999999999999999999",
            "file100000000000000000000", "filed",
        ];

        // Order is stable, so a comparison of 0 would leave a pair reversed. In a1b and a01c the
        // numbers are equal and the letters decide; the longest numbers exceed a long.
        Assert.Equal(sorted, sorted.Reverse().Order(Comparer<string>.Create(TextExtensions.NaturalCompare)));
    }
}
