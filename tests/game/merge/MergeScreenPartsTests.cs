/*
 * Checks the short texts that appear over cells and the counters of coins and energy. The texts
 * are called up through the screen and counted in the loaded scene. Give changes an amount through
 * the ItemManager, and the tests compare what the counters show as time passes, also across hiding
 * and showing the screen.
 */
using System.Numerics;
using Core.Items;
using Core.Items.Unverified;
using Core.Localization;
using Engine.Flows;
using Engine.Scenes;
using Game.Merge.UI;
using PlayerItems = Game.Items.ItemConfig;

/// <summary>Counters and short texts.</summary>
public sealed class MergeScreenPartsTests : BoardFixture
{
    private static PlayerItems Items => Get<PlayerItems>();

    private static int Texts => LoadedScenes.Current.FindAll<FloatHintText>().Count;

    /// <summary>
    /// The limit holds for one kind of text on one cell: another cell or another kind adds a text,
    /// which makes three. A text that is cut short by hiding the screen must not keep its cell
    /// blocked afterwards.
    /// </summary>
    [Fact]
    public void A_text_is_shown_once_at_a_time_on_a_cell_and_again_when_it_is_gone()
    {
        var (first, second) = (Screen.Grid.GetCell(0, 0), Screen.Grid.GetCell(1, 0));
        Screen.ShowNoFreeSpace(first);
        Screen.ShowNoFreeSpace(first);
        Assert.Equal(1, Texts);
        Screen.ShowNoFreeSpace(second);
        Screen.ShowEmptyStorage(first);
        Assert.Equal(3, Texts);

        Host.Seconds(2);
        Assert.Equal(0, Texts);
        Screen.ShowNoFreeSpace(first);
        Assert.Equal(1, Texts);

        _ = Screen.Hide();
        Host.Seconds(0.5);
        _ = Screen.Show();
        Host.Seconds(0.5);
        Screen.ShowNoFreeSpace(first);
        Assert.Equal(1, Texts);
    }

    /// <summary>
    /// Columns 0 and 8 are the outer ones, and the two languages give different texts. Both ends of
    /// the paper are converted to the frame's own coordinates, with one unit of tolerance beyond
    /// the edge.
    /// </summary>
    [Theory]
    [InlineData(0, Locale.EN)]
    [InlineData(0, Locale.DE)]
    [InlineData(8, Locale.DE)]
    public void A_text_at_the_edge_of_the_board_stays_on_it_and_so_in_sight(int x, Locale locale)
    {
        Get<LocalizationManager>().Set(locale);
        Screen.ShowWrongItem(Screen.Grid.GetCell(x, 6));
        Host.Seconds(0.5);
        var (frame, text) = (Host.Find("Page/Frame").Rect, Host.Find("Float hint/Paper").Rect);
        Assert.InRange(frame.ToLocal(text.ToWorldPoint(new Vector3(text.Rect.Min, 0))).X, frame.Rect.Min.X - 1, frame.Rect.Max.X);
        Assert.InRange(frame.ToLocal(text.ToWorldPoint(new Vector3(text.Rect.Max, 0))).X, frame.Rect.Min.X, frame.Rect.Max.X + 1);
    }

    /// <summary>
    /// Both gifts share a context whose flight is still open, so the counter stays at 100. When the
    /// flight ends it counts straight to 150: a quarter of a second later it is on its way, and
    /// after another half it has arrived.
    /// </summary>
    [Fact]
    public void A_counter_waits_for_what_flies_to_it_and_then_counts_to_the_latest_amount()
    {
        var (flight, context) = (new FlowSource(), new TransactionContext());
        context.AddAnimationSource(Items.Coin, flight);
        Give(Items.Coin, 20, context);
        Give(Items.Coin, 30, context);
        Host.Seconds(1);
        Assert.Equal("100", Number("Coins"));

        flight.TrySetResult();
        Host.Seconds(0.25);
        Assert.InRange(int.Parse(Number("Coins")), 101, 149);
        Host.Seconds(0.5);
        Assert.Equal("150", Number("Coins"));
    }

    /// <summary>
    /// The flight's source is never completed. Showing the screen again has to take over the
    /// current amount without waiting for it.
    /// </summary>
    [Fact]
    public void A_flight_that_never_arrives_is_forgotten_when_the_counter_is_shown_again()
    {
        var context = new TransactionContext();
        context.AddAnimationSource(Items.Coin, new FlowSource());
        Give(Items.Coin, 20, context);
        _ = Screen.Hide();
        Host.Seconds(0.5);
        _ = Screen.Show();
        Host.Seconds(0.5);
        Assert.Equal("120", Number("Coins"));
    }

    /// <summary>
    /// The timer depends on the capacity, not on a fixed amount: at 100 of 100 there is none, but
    /// raising the capacity to 120 brings it back with the same energy.
    /// </summary>
    [Fact]
    public void Energy_tells_when_the_next_comes_unless_there_is_enough()
    {
        Assert.Null(Host.TryFind("Energy/Timer"));
        Give(Items.Energy, -1);
        Host.Seconds(1);
        Assert.Equal("99/100", Number("Energy"));
        // The last digit is left open, because the exact second may vary.
        Assert.StartsWith("1 m 5", Host.Find("Energy/Timer").Get<Engine.Text.Label>()!.Text, StringComparison.Ordinal);
        Host.Seconds(120);
        Assert.Null(Host.TryFind("Energy/Timer"));
        Get<ItemBonusManager>().AddBonusCapacity(Items.Energy, 20, expire: -1);
        Assert.Equal("100/120", Number("Energy"));
        Assert.NotNull(Host.TryFind("Energy/Timer"));
    }

    private static void Give(ItemReference item, int amount, TransactionContext? context = null) =>
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(item, amount), TransactionSource.ADMIN, context));

    private string Number(string counter) => Host.Find($"{counter}/Number").Get<Engine.Text.Label>()!.Text;
}
