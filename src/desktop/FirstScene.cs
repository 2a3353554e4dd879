/*
 * Builds a small scene with a lantern button, whose picture and caption change with each click.
 * Build puts the whole screen together first and adds it to the scene last.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;

/// <summary>A lantern to light, which shows that window, pictures, texts and input work.</summary>
[Template(Address)]
internal sealed class FirstScene : SceneTemplate
{
    public const string Address = "Assets/GameAssets/Scenes/FirstScene";

    private static readonly Color s_cream = Color.Parse("#FFFDF4");
    private static readonly Color s_night = Color.Parse("#1A1230");

    public override void Build(Scene scene)
    {
        // The click handler captures this variable, so the count lives as long as the button and
        // begins at 0 with each Build.
        var lit = 0;
        var screen = Ui.New("Screen").Canvas();
        screen.Child("Backdrop").Fill().Image("ui/backdrop");
        screen.Child("Title").Anchor(0.5f, 1).At(0, -200).Size(1200, 200).Text("Lantern Isles", 140, s_cream, new Rim(s_night));
        var lantern = screen.Child("Lantern").Size(500, 500).Button();
        var picture = lantern.Child("Picture").Fill().Icon("items/lanterns_1");
        var count = screen.Child("Count").Anchor(0.5f, 0).At(0, 220).Size(1200, 100).Text("Light the lantern", 64, s_cream, new Rim(s_night));
        lantern.Get<Button>().Clicked = () =>
        {
            lit++;
            // Goes round the pictures 1 to 8: the first click shows 2, the seventh 8, the eighth 1
            // again.
            picture.Icon($"items/lanterns_{1 + (lit % 8)}");
            count.Get<Label>().Text = $"Lit {lit} times";
        };
        scene.Add(screen);
    }
}
