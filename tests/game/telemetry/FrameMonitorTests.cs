/*
 * Flips the monitor's checkbox through its page, without the menu, and checks that the monitor
 * comes and goes.
 */
using Core.Admin.Cheat;
using Driver;
using Game.FrameMonitorIntegration;

public sealed class FrameMonitorTests
{
    [Fact]
    public void The_switch_shows_and_hides_the_monitor()
    {
        using var game = new HeadlessHost();
        var page = new FrameMonitorInjectionController();
        Flip();
        game.Seconds(1);
        Assert.True(game.Shows("16.7 ms, longest 16.7 ms, "));

        Flip();
        game.Frames(1);
        Assert.Null(game.TryFind("[FrameMonitor]"));

        void Flip()
        {
            // Asks for the item anew at each flip and passes the opposite of its current value.
            var item = (CheatItem.Checkbox)page.Cheats.Single().Cheats.Single();
            item.Execute(!item.Value);
        }
    }
}
