using Core.Common.Components;
using Engine.Drawing;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.UI;

/// <summary>
/// A question that lies over everything until the player answers. It needs nothing of the game, so that it can be asked
/// before anything is loaded.
/// </summary>
public sealed class MessageCard : Component, EventSystemContainer.IBackButtonListener
{
    private const int Dismissed = -1;
    private const int Order = 1001;

    // Hides the game's name, before which the first question is asked.
    private const float Width = 1330;
    private const float Height = 720;

    private static readonly Color s_veil = Color.Parse("1A1230A8");

    private readonly FlowSource<int> _answer = new();

    /// <summary>Ends with the index of the pressed button, or with -1 when the player only closed the message.</summary>
    /// <param name="title">What it is about.</param>
    /// <param name="message">The question.</param>
    /// <param name="buttons">The answers.</param>
    /// <param name="services">Where its buttons get their sounds from; without, it is silent.</param>
    public static Flow<int> Ask(string title, string message, IReadOnlyList<string> buttons, Container? services = null)
    {
        var screen = Ui.New("Message").Canvas(SortingLayer.UIOverlay, Order);
        var asked = screen.Add<MessageCard>();
        screen.Child("Veil").Fill().Image(s_veil);

        var card = screen.Child("Card").Size(Width, Height).Scale(0.85f).Image("ui/panel_window");
        card.Child("Ribbon").Anchor(0.5f, 1).At(0, -12).Size(Width - 90, 164).Image("ui/ribbon_title")
            .Child("Title").Fill(left: 150, right: 150, bottom: 34).Text(title, Sizes.Title, Inks.White, new Rim(Inks.TitleRim));
        card.Child("Text").Fill(left: 130, top: 130, right: 130, bottom: 250)
            .Paragraph(message, Sizes.Heading, Inks.Ink).AlignText(TextAlign.Center);

        var row = card.Child("Buttons").Dock(Edge.Bottom, 130, margin: 80).Horizontal(Sizes.Gap);
        for (var i = 0; i < buttons.Count; i++)
        {
            var index = i;
            var button = row.Child($"Button {i}");
            button = i == buttons.Count - 1 ? button.GreenButton(default, Answer) : button.BlueButton(default, Answer);
            button.Caption(buttons[i]);

            void Answer() => asked.Answer(index);
        }

        services?.InjectTree(screen);
        LoadedScenes.Current.Persistent.Add(screen);
        card.Element.Transform.ScaleTo(1, 0.22f).With(Ease.OutBack);
        return asked._answer.Flow;
    }

    int EventSystemContainer.IBackButtonListener.Layer => Order;

    void EventSystemContainer.IBackButtonListener.OnBackButton() => Answer(Dismissed);

    protected override void OnEnable() => EventSystemContainer.Instance?.RegisterBackButtonListener(this);

    protected override void OnDisable() => EventSystemContainer.Instance?.UnregisterBackButtonListener(this);

    private void Answer(int button)
    {
        SceneObject.Destroy();
        _answer.TrySetResult(button);
    }
}
