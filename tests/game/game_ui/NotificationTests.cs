/*
 * Drives notifications and alerts through simulated time and checks which views are active, how
 * opaque they are and where they stand. The constructor first sets an asset store for the assembly
 * that holds Notification and injects both managers. Each test then shows something, advances the
 * clock with Seconds and reads Shown.
 */
using Core.UI;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.UI.Alert;
using Game.UI.Notifications;

public sealed class NotificationTests : ViewFixture
{
    private readonly NotificationController _notifications = new();
    private readonly AlertManager _alerts = new();

    public NotificationTests()
    {
        AssetStore.Current = new AssetStore("", typeof(Notification).Assembly);
        Container.Inject(_notifications);
        Container.Inject(_alerts);
    }

    /// <summary>
    /// Switched-off views are left out, so a view that is kept but inactive counts as gone.
    /// </summary>
    private IEnumerable<UIComponent> Shown => Views.Where(static view => view.SceneObject.IsActive);

    [Fact]
    public void A_notification_can_be_read_for_a_moment_and_leaves_by_itself()
    {
        _notifications.Show("Hello");
        Seconds(0.3);
        Assert.Equal(1, Assert.Single(Shown).CanvasGroup.Alpha);
        Seconds(1.1);
        Assert.Equal(1, Assert.Single(Shown).CanvasGroup.Alpha);

        // By now 2.6 s have passed since Show and the view has left without Hide; the Hide below
        // must then cope with nothing being shown.
        Seconds(1.2);
        Assert.Empty(Shown);
        _notifications.Hide();
    }

    [Fact]
    public void A_new_notification_replaces_the_old_one_at_once_and_stays_its_whole_time()
    {
        _notifications.Show("One");
        Seconds(2);
        _notifications.Show("Two");
        Assert.Equal("Two", ((Notification)Assert.Single(Shown)).Model.Text.Key);
        // This is 4.2 s after the first Show. A message is gone after 2.6 s, so "Two" would be
        // missing here if it had inherited the timer of "One".
        Seconds(2.2);
        Assert.Single(Shown);

        _notifications.Hide();
        Assert.Empty(Shown);
    }

    [Fact]
    public void An_alert_drops_in_and_falls_away()
    {
        _alerts.ShowAlert(new AlertModel("Hello"));
        var paper = Assert.Single(Shown).Transform.Find("Paper")!.SceneObject.Get<CanvasGroup>()!;
        Assert.Equal((900, 0), (Height(), paper.Alpha));
        // The paper starts transparent at 900, rests near 520 at 1.95 s, has fallen to 360–440 at
        // 2.9 s and is gone at 3 s.
        Seconds(1.95);
        Assert.Equal(520, Height(), 5f);
        Assert.Equal(1, paper.Alpha, 0.05f);
        Seconds(0.95);
        Assert.InRange(Height(), 360, 440);
        Seconds(0.1);
        Assert.Empty(Shown);

        float Height() => paper.Transform.LocalPosition.Y;
    }

    [Fact]
    public void Messages_do_not_catch_taps()
    {
        _alerts.ShowAlert(new BigAlertModel("Hello"));
        _notifications.Show("Hello");
        Seconds(0.5);

        foreach (var view in Shown)
        {
            var text = view.SceneObject.GetInChildren<Label>()!.SceneObject.Rect;
            // Asks what a tap on the label would hit; null means that the tap passes through.
            Assert.Null(Canvases.Current.FindAt(CanvasSpace.ToPixels(text.ToSpace.Translation)));
        }

        Assert.Equal(2, Shown.Count());
    }

    [Fact]
    public void A_message_that_cannot_be_made_leaves_nothing_behind()
    {
        AssetStore.Current = new AssetStore("");
        _notifications.Show("Hello");

        // Views is checked here and not Shown, so even an inactive leftover would fail the test.
        Assert.Empty(Views);
        Assert.NotEmpty(Errors);
    }
}
