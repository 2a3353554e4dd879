using Core.Localization;
using Core.UI.Components.RTL;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

/// <summary>
/// What the panels about selected items have in common: a line below the item's name, and room for two buttons or a wide
/// one at the right end.
/// </summary>
internal static class InfoPanels
{
    /// <summary>Where texts begin, beside the item.</summary>
    public const float LEFT = 108 * Sizes.Unit;

    /// <summary>Room at the right end that belongs to buttons, and what of it a single round one needs.</summary>
    public const float RIGHT = 220 * Sizes.Unit;
    public const float RIGHT_ROUND = 92 * Sizes.Unit;

    /// <summary>A round button's diameter.</summary>
    public const float BUTTON = 60 * Sizes.Unit;

    /// <summary>A wide button's size.</summary>
    public const float WIDE = 132 * Sizes.Unit;
    public const float HIGH = 64 * Sizes.Unit;

    /// <summary>Room above the item's name and below the line.</summary>
    public const float MARGIN = 12 * Sizes.Unit;

    /// <summary>Room for the line and its distance from the name.</summary>
    public const float BELOW_NAME = 54 * Sizes.Unit;

    /// <summary>Width and height of a plus or an arrow in a line.</summary>
    public const float SIGN = LineHeight * 0.55f;

    private const float LineHeight = 44 * Sizes.Unit;

    /// <summary>Nothing is selected.</summary>
    public static SceneObject BuildEmpty()
    {
        var panel = New("Empty");
        panel.Child("Text").Fill(24 * Sizes.Unit, 0, 24 * Sizes.Unit, 0).Note("ui.merge.item.info.none").AlignText(TextAlign.Center);
        return panel;
    }

    /// <summary>The item lies in fog.</summary>
    public static SceneObject BuildHidden()
    {
        var panel = New("Hidden");
        panel.Sentence("ui.merge.item.info.hidden");
        return panel;
    }

    /// <summary>The closet opens by a tap.</summary>
    public static SceneObject BuildCloset()
    {
        var panel = New("Closet");
        panel.Sentence("ui.merge.item.info.closet");
        return panel;
    }

    public static Ui New(string name)
    {
        var panel = Ui.New(name).Fill();
        panel.Add<RTLPage>();
        return panel;
    }

    /// <summary>A sentence below the item's name.</summary>
    public static Ui Sentence(this Ui panel, LocalizationText text = default) =>
        panel.Line().Note(text).AlignText(TextAlign.Left);

    /// <summary>A sentence after a small picture.</summary>
    public static Ui SentenceBeside(this Ui line, string name, LocalizationText text) =>
        line.Child(name).Flexible(width: 1).Note(text).AlignText(TextAlign.Left);

    /// <summary>The same for small pictures side by side.</summary>
    public static Ui PictureLine(this Ui panel, float right = RIGHT) =>
        panel.Line(right).Horizontal(6 * Sizes.Unit, align: Align.MiddleLeft);

    /// <summary>An item in a line.</summary>
    public static Ui SmallItem(this Ui line, string name) => line.Child(name).Size(LineHeight, LineHeight).Item();

    public static Ui Plus(this Ui line) => line.Sign("Plus").Icon("ui/icon_plus");

    public static Ui Arrow(this Ui line) => line.Sign("Arrow").OnwardArrow();

    /// <summary>Place of a round button: the first at the right end is that of the button about the item.</summary>
    public static Ui RoundPlace(this Ui panel, string name, int fromRight = 0) =>
        panel.Child(name).Anchor(1, 0.5f).At(-(46 + (68 * fromRight)) * Sizes.Unit, 0);

    /// <summary>Place of a wide button, beside the one about the item.</summary>
    public static Ui WidePlace(this Ui panel, string name) =>
        panel.Child(name).Anchor(1, 0.5f).At((-WIDE / 2) - (84 * Sizes.Unit), 0);

    private static Ui Sign(this Ui line, string name) => line.Child(name).Size(SIGN, SIGN);

    private static Ui Line(this Ui panel, float right = RIGHT) =>
        panel.Child("Line").Fill(LEFT, 44 * Sizes.Unit, right, MARGIN);
}
