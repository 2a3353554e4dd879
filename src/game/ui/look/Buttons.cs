using Core.Audio;
using Core.Localization;
using Core.UI.Components.Button;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;

namespace Game.Look;

/// <summary>Buttons. Each has its size from the beginning; its text grows with the height.</summary>
public static class Buttons
{
    private const float TextShare = 0.4f;
    private const float IconShare = 0.56f;
    private const float CaptionSize = 22 * Sizes.Unit;

    // As short as any window takes to close, so that no button is switched off half-way.
    private const float SpringDuration = 0.14f;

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

    /// <summary>
    /// Costs something: in its middle stand the item and how much of it, perhaps after what that is for, or below it if the button
    /// is short. That is coins unless the icon is changed.
    /// </summary>
    public static (Ui Icon, Label Amount) PriceButton(
        this Ui ui, Action onClick, float width = Sizes.ButtonWidth, float height = Sizes.ButtonHeight, LocalizationText caption = default)
    {
        var button = ui.GoldButton(default, onClick, width, height);
        button.Get<Button>().IsCostly = true;
        if (caption.Key is null)
        {
            return button.Child("Price").Fill(bottom: height * 0.06f).Price(height * 0.62f, height * TextShare);
        }

        if (width < height * 3)
        {
            button.Child("Caption").Fill(height * 0.14f, height * 0.07f, height * 0.14f, height * 0.53f).Caption(caption, height * 0.29f);
            return button.Child("Price").Fill(top: height * 0.42f, bottom: height * 0.13f).Price(height * 0.41f, height * 0.35f);
        }

        var line = button.Child("Price").Fill(bottom: height * 0.06f);
        line.Child("Caption").Caption(caption, height * TextShare * 0.9f);
        return line.Price(height * 0.62f, height * TextShare);
    }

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
        ui.Size(diameter, diameter * 100 / 96).Button("ui/round_" + paint.PictureName(), onClick).Clicks();
        var size = diameter * IconShare;
        ui.Child("Icon").Anchor(0.5f, 0.54f).Size(size, size).Icon(icon).Untouchable();
        return ui;
    }

    /// <summary>A large round button that says below what it does.</summary>
    public static Ui CaptionedButton(
        this Ui ui, Paint paint, string icon, LocalizationText caption, float diameter, Action? onClick = null)
    {
        ui.RoundButton(paint, icon, onClick, diameter);
        ui.Element.Transform.Find("Icon")!.SceneObject.Rect.SizeDelta *= 1.3f;
        ui.Child("Caption").Anchor(0.5f, 0).At(0, CaptionSize * 0.3f).Size(diameter * 1.42f, CaptionSize * 1.5f)
            .Text("", CaptionSize, Inks.White, new Rim(Inks.Ink)).Say(caption).Untouchable();
        return ui;
    }

    /// <summary>
    /// Lets a button sound under the finger and spring back when it is released; those made here do so already. One that
    /// has an animator of its own moves as that one says.
    /// </summary>
    public static Ui Clicks(this Ui button)
    {
        var animator = button.Element.GetOrAdd<ButtonAnimator>();
        animator.SoundDown = AudioReference.At("Common/Audio/ButtonDown");
        animator.SoundUp = AudioReference.At("Common/Audio/ButtonUp");
        if (button.Element.Get<Animator>() is null)
        {
            var motion = button.Add<Animator>();
            motion.State("Idle");
            motion.State("Released", SpringDuration, s => s.Scale(button.Element.Transform, 0.92f, 1, Ease.OutBack))
                .On(ButtonAnimator.RELEASED).Then("Idle");
        }

        return button;
    }

    /// <summary>Writes a text on a button that is no key of the localization.</summary>
    public static Label Caption(this Ui button, string text)
    {
        var label = button.Element.GetInChildren<Label>(includeInactive: true)!;
        label.Text = text;
        return label;
    }

    private static void Caption(this Ui ui, LocalizationText text, float size) =>
        ui.Number(size, Inks.ProgressRim).Say(text).Untouchable();

    private static (Ui Icon, Label Amount) Price(this Ui line, float iconSize, float textSize)
    {
        line.Row(iconSize * 0.2f);
        var icon = line.Child("Icon").Size(iconSize, iconSize).Icon("items/coin").Untouchable();
        return (icon, line.Child("Amount").Number(textSize, Inks.ProgressRim).Untouchable().Get<Label>());
    }

    private static Ui Button(this Ui ui, Paint paint, LocalizationText text, Action? onClick, float width, float height)
    {
        ui.Size(width, height).Button("ui/button_" + paint.PictureName(), onClick).Clicks();
        ui.Child("Text")
            .Fill(left: height * 0.3f, right: height * 0.3f, bottom: height * 0.08f)
            .Text("", height * TextShare, Inks.White, new Rim(paint.Rim()))
            .Say(text)
            .Untouchable();
        return ui;
    }
}
