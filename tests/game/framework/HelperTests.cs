using Core.Common.Extensions;
using Engine.Ui;

public sealed class HelperTests : GameFixture
{
    [Fact]
    public void A_text_is_hidden_from_a_letter_on() =>
        Assert.Equal("Hel<color=#00000000>lo</color>", "Hello".ToOpacity(3));

    [Fact]
    public void Authors_write_line_ends_and_break_marks_in_plain_letters() =>
        Assert.Equal($"a\u200Bb\u2060c{Environment.NewLine}d", "a&zwsp;b&wj;c\\nd".ReplaceZWSP().DecodeNewLines());

    [Theory]
    [InlineData(0.25, 100)]
    [InlineData(1.5, 400)]
    [InlineData(-0.2, 0)]
    public void A_bar_covers_its_share_of_the_frame(float share, float width)
    {
        var bar = Ui.New("Frame").Size(400, 40).Child("Bar").Fill(4, 4, 4, 4).Element.Rect;

        bar.SetHorizontalProgress(share);

        Assert.Equal((width, 32), (bar.Size.X, bar.Size.Y));
    }

    [Fact]
    public void A_joined_token_fires_with_either()
    {
        using var one = new CancellationTokenSource();
        using var other = new CancellationTokenSource();
        var joined = one.Token.Join(other.Token);

        other.Cancel();

        Assert.True(joined.IsCancellationRequested);
    }
}
