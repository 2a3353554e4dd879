/*
 * Builds a picture that fills its parent without being stretched and takes no touches, as a
 * template that others can load.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;

namespace Game.Map;

/// <summary>What a location looks like from far away.</summary>
public sealed class IsleIcon : ConfigAsset, ITemplate
{
    private readonly Picture _picture = null!;

    public SceneObject Build()
    {
        var icon = Ui.New(AssetName).Fill().Untouchable();
        var image = icon.Add<Image>();
        image.Picture = _picture;
        image.KeepsAspect = true;
        return icon;
    }
}
