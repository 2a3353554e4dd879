using Core.UI;
using Engine.Assets;
using Engine.Ui;

namespace Game.Common;

/// <summary>Where effects of the canvas lie: above the HUD and below the windows.</summary>
[Template(Address)]
public sealed class UIEffectsContainer : UIComponent
{
    public const string Address = "Assets/GameAssets/UI/HUD/UI Effects Container";

    private static SceneObject Build()
    {
        var container = Ui.New("UI Effects Container").Fill().Untouchable();
        container.Add<UIEffectsContainer>();
        return container;
    }
}
