/*
 * Checks the application's quit, pause and focus events and the system services for web addresses
 * and messages. Each test gets a HeadlessHost of its own, acts through the current Application or
 * SystemServices, and reads the outcome from its handlers, the returned flows or _host.Services.
 */
using Driver;
using Engine.Platform;

public sealed class ApplicationTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    private static Application Application => Application.Current;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Every_quit_handler_runs_once_even_after_another_has_failed()
    {
        var saved = 0;
        // The failing handler's error gets logged, and the host fails a test on a logged error
        // that was not announced.
        _host.ExpectError("disk full");
        Application.Quitting += () => throw new IOException("disk full");
        Application.Quitting += () => saved++;
        Application.End();
        // A second end must not call the handlers again, so saved stays at 1.
        Application.End();
        Assert.Equal(1, saved);
    }

    [Fact]
    public void Pause_and_focus_are_told_when_they_change_and_only_then()
    {
        var told = new List<string>();
        Application.PauseChanged += paused => told.Add(paused ? "pause" : "resume");
        Application.FocusChanged += focus => told.Add(focus ? "focus" : "unfocus");
        Application.SetFocus(false);
        Application.SetPaused(true);
        Application.SetPaused(true);
        Application.SetPaused(false);
        Application.SetFocus(true);
        Assert.Equal(["unfocus", "pause", "resume", "focus"], told);
    }

    [Theory]
    [InlineData("https://example.org/terms?a=b", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("mailto:a@example.org", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("--help", false)]
    [InlineData("", false)]
    public void Only_web_addresses_are_opened(string address, bool opens)
    {
        // Only http and https pass, in capitals or not; a refused address gives false and must not
        // reach the host's list.
        Assert.Equal(opens, SystemServices.Current.OpenAddress(address));
        Assert.Equal(opens ? 1 : 0, _host.Services.OpenedAddresses.Count);
    }

    [Fact]
    public void A_message_waits_for_its_answer_and_the_next_one_for_its_turn()
    {
        var first = SystemServices.Current.Ask("Terms", "Please accept", "Read", "Accept");
        var second = SystemServices.Current.Ask("Sure?", "Really", "Yes");
        // The answer is the button's index, so 1 is "Accept". It goes to the first message only,
        // and the second can be answered after that.
        _host.Services.Answer(1);
        Assert.Equal(1, first.Result);
        Assert.False(second.IsCompleted);
        _host.Services.Answer(-1);
        Assert.Equal(-1, second.Result);
    }
}
