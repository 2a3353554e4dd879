using Core.Localization;
using Engine.Text;
using Engine.Ui;

namespace Game.Look;

/// <summary>Buttons. Each has its size from the beginning; its text grows with the height.</summary>
public static class Buttons
{
    private const float TextShare = 0.4f;
    private const float IconShare = 0.56f;

    /// <summary>Says yes.</summary>
    public static Ui GreenButton(
        this Ui ui,
        LocalizationText text,
        Action? onClick = null,
        float width = Sizes.ButtonWidth,
        float height = Sizes.ButtonHeight) => ui.Button(Paint.Green, text, onClick, width, height);

    /// <summary>Says neither yes nor no.</summary>
    public static Ui BlueButton(
        this Ui ui,
        LocalizationText text,
        Action? onClick = null,
        float width = Sizes.ButtonWidth,
        float height = Sizes.ButtonHeight) => ui.Button(Paint.Blue, text, onClick, width, height);

    /// <summary>Does something special.</summary>
    public static Ui GoldButton(
        this Ui ui,
        LocalizationText text,
        Action? onClick = null,
        float width = Sizes.ButtonWidth,
        float height = Sizes.ButtonHeight) => ui.Button(Paint.Gold, text, onClick, width, height);

    /// <summary>Can't be had now.</summary>
    public static Ui GreyButton(
        this Ui ui,
        LocalizationText text,
        Action? onClick = null,
        float width = Sizes.ButtonWidth,
        float height = Sizes.ButtonHeight) => ui.Button(Paint.Grey, text, onClick, width, height);

    /// <summary>A round button with a picture on it.</summary>
    public static Ui RoundButton(
        this Ui ui,
        Paint paint,
        string icon,
        Action? onClick = null,
        float diameter = Sizes.RoundButton)
    {
        // The picture is a little higher than wide, since its lower edge shows.
        ui.Size(diameter, diameter * 100 / 96).Button("ui/round_" + paint.PictureName(), onClick);
        var size = diameter * IconShare;
        ui.Child("Icon").Anchor(0.5f, 0.54f).Size(size, size).Icon(icon).Untouchable();
        return ui;
    }

    /// <summary>Writes a text on a button that is no key of the localization.</summary>
    public static Label Caption(this Ui button, string text)
    {
        var label = button.Element.GetInChildren<Label>(includeInactive: true)!;
        label.Text = text;
        return label;
    }

    private static Ui Button(this Ui ui, Paint paint, LocalizationText text, Action? onClick, float width, float height)
    {
        ui.Size(width, height).Button("ui/button_" + paint.PictureName(), onClick);
        ui.Child("Text")
            .Fill(left: height * 0.3f, right: height * 0.3f, bottom: height * 0.08f)
            .Text("", height * TextShare, Inks.White, new Rim(paint.Rim()))
            .Say(text)
            .Untouchable();
        return ui;
    }
}
