using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;

namespace Game.Module.Tutorial.Triggers;

/// <summary>Covers the whole screen, and only goes when it is told to.</summary>
public sealed class FullVeilWindowModel : WindowModel
{
    public const string PATH_DEFAULT = "Assets/GameAssets/UI/Tutorial/FullVeil";
    public const string PATH_TRANSPARENT = "Assets/GameAssets/UI/Tutorial/FullVeilTransparent";

    private FullVeilWindowModel(string path)
        : base(path)
    {
    }

    public static FullVeilWindowModel CreateModel(bool transparent) => new(transparent ? PATH_TRANSPARENT : PATH_DEFAULT);
}

[Template(FullVeilWindowModel.PATH_DEFAULT)]
public sealed class FullVeilWindow : Window<FullVeilWindowModel>
{
    public override void OnBackButton()
    {
    }

    internal static SceneObject Build(Color color)
    {
        var window = Ui.New("FullVeilWindow");
        window.Add<FullVeilWindow>();
        window.Child("Veil").Fill().Image(color);
        return window;
    }

    private static SceneObject Build() => Build(new Color(0, 0, 0));
}

[Template(FullVeilWindowModel.PATH_TRANSPARENT)]
internal static class TransparentVeil
{
    private static SceneObject Build() => FullVeilWindow.Build(Color.Clear);
}
