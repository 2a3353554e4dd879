using Core.AlertPopup;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Scenes;

public sealed class AlertPopupTests : ViewFixture
{
    public AlertPopupTests() => AssetStore.Current = new AssetStore("", typeof(AlertPopup).Assembly);

    [Fact]
    public void The_popup_shows_what_its_model_has_and_nothing_of_the_last_one()
    {
        Assert.Equal(
            ("title", "text", "button", 1),
            Show(new AlertPopupModel("title", null, "text", null, "button", null, new NoConnectionAlertIcon())));
        Assert.Equal(
            (null, null, "alert.popup.ok", 0),
            Show(new AlertPopupModel(null, null, null, null, null, null, injection: null)));
        Assert.Equal(
            ("title", null, "button", 1),
            Show(new AlertPopupModel("title", null, null, null, "button", null, new PurchaseCancelledAlertIcon())));
        Assert.Single(Views);
    }

    /// <summary>The keys of the texts that are seen, and the number of icons. The button then closes the popup.</summary>
    private (string? Title, string? Text, string? Button, int Icons) Show(AlertPopupModel model)
    {
        Windows.Show(model);
        Seconds(0.3);
        var popup = Windows.Get<AlertPopup>(model)!.Transform;
        var seen = (KeyAt("Body/Ribbon/Title"), KeyAt("Body/Page/Text"), KeyAt("Body/Page/Button/Text"),
            popup.SceneObject.Get<UIModuleInjector>()!.Get<UIModule>().Count());

        Tap((RectTransform)popup.Find("Body/Page/Button")!);
        Seconds(0.3);
        Assert.False(Windows.HasActive);
        return seen;

        string? KeyAt(string path) =>
            popup.Find(path)!.SceneObject is { IsActive: true } text ? text.Get<LocalizationModule>()!.Key : null;
    }
}
