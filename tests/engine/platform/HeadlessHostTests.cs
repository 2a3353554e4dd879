/*
 * Tests the headless driver itself: tapping elements by their path, watching the log for errors
 * and waiting for conditions. The tap tests pass OpenMenu to the host, which builds two labels
 * with a button each, and then read the label text or s_taps. The error tests let Fail log at a
 * known moment and check in which call the host throws.
 */
using Driver;
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;

/// <summary>The driver is what every feature test leans on, so a wrong "all is well" from it would hide real faults.</summary>
public class HeadlessHostTests
{
    /// <summary>
    /// Static because OpenMenu is; it sets the count back to 0 for each host that opens the menu.
    /// </summary>
    private static int s_taps;

    [Fact]
    public void Tapping_an_element_by_its_path_presses_that_one()
    {
        using var host = new HeadlessHost(OpenMenu);
        host.Frames(1);
        host.Tap("Second/Play");
        // Both buttons are called Play, so the label's number tells which was pressed and the
        // count that it was only one.
        Assert.True(host.Shows("2 tapped"));
        Assert.Equal(1, s_taps);
    }

    [Fact]
    public void A_tap_on_something_covered_fails_and_names_the_cover()
    {
        using var host = new HeadlessHost(OpenMenu);
        var veil = Ui.New("Veil").Canvas();
        // Added after the menu and filling its canvas, the cover lies above both buttons.
        veil.Child("Cover").Fill().HitArea();
        LoadedScenes.Current.Active.Add(veil);
        host.Frames(1);
        var error = Assert.Throws<InvalidOperationException>(() => host.Tap("First/Play"));
        Assert.Contains("hits Cover", error.Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("all is well", true)]
    [InlineData("input is off", false)]
    [InlineData("the window is still fading in", false)]
    [InlineData("the button is off", false)]
    [InlineData("it has just come under the finger", false)]
    public void What_can_be_tapped_hears_the_tap(string now, bool isHeard)
    {
        using var host = new HeadlessHost(OpenMenu);
        var button = host.Find("First/Play");
        host.Seconds(1);
        switch (now)
        {
            case "input is off":
                PointerEvents.Current.IsEnabled = false;
                break;
            case "the window is still fading in":
                host.Find("Menu").Add<CanvasGroup>().IsInteractable = false;
                break;
            case "the button is off":
                button.Get<Button>()!.IsInteractable = false;
                break;
            case "it has just come under the finger":
                button.SetActive(false);
                // Taps the label while its button is away. The button then returns under that
                // spot, and two frames later it must still ignore a tap.
                host.Tap(host.PointOf(host.Find("First")));
                button.SetActive(true);
                host.Frames(2);
                break;
        }

        // CanTap has to foretell what the tap really does. Unlike a covered button, one that does
        // not listen makes Tap do nothing instead of throwing.
        Assert.Equal(isHeard, host.CanTap("First/Play"));
        host.Tap("First/Play");
        Assert.Equal(isHeard ? 1 : 0, s_taps);
    }

    [Fact]
    public void An_unexpected_error_fails_the_frame_in_which_it_is_logged()
    {
        using var host = new HeadlessHost();
        host.ExpectError("known");
        // Not awaited, so it logs by itself after one second, within the two that follow. "known"
        // needs to be only a part of the logged text.
        _ = Fail(after: 1, "a known problem");
        host.Seconds(2);

        _ = Fail(after: 1, "a surprise");
        // The error is due at 1 second: 0.9 pass quietly, and the next 0.2 contain the frame that
        // must throw.
        host.Seconds(0.9);
        Assert.Throws<InvalidOperationException>(() => host.Seconds(0.2));
    }

    [Fact]
    public void An_expected_error_that_never_comes_fails_the_test()
    {
        // Has no using, because Dispose is the call that is expected to throw.
        var host = new HeadlessHost();
        host.ExpectError("known");
        Assert.Throws<InvalidOperationException>(host.Dispose);
    }

    [Fact]
    public void Waiting_for_a_condition_ends_with_it_and_gives_up_after_its_time()
    {
        using var host = new HeadlessHost();
        var delay = Flow.Delay(3);
        host.Until(() => delay.IsCompleted);
        Assert.Equal(3, Clock.Current.Time, tolerance: 0.05);
        // The condition is never true, so only the time limit can end this wait.
        Assert.Throws<TimeoutException>(() => host.Until(() => false, seconds: 0.5));
    }

    private static async Flow Fail(float after, string text)
    {
        await Flow.Delay(after);
        Log.Error(text);
    }

    private static void OpenMenu()
    {
        s_taps = 0;
        var menu = Ui.New("Menu").Canvas();
        foreach (var (name, x) in (ReadOnlySpan<(string, float)>)[("First", -400), ("Second", 400)])
        {
            // Declared inside the loop, so each button's handler keeps its own label and number.
            var label = menu.Child(name).At(x, 0).Size(300, 200).Text("", 40, Color.White);
            var number = x < 0 ? 1 : 2;
            label.Child("Play").Size(100, 100).Button(() =>
            {
                s_taps++;
                label.Get<Label>().Text = $"{number} tapped";
            });
        }

        LoadedScenes.Current.Active.Add(menu);
    }
}
