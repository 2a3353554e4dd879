/*
 * Lays out a square list entry with one picture in Build, and fills it from the Model in
 * Initialize.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;
using Game.Look;

namespace Game.Profile;

public sealed record PermanentRewardIconItem(Picture? Icon, string ObjectName);

/// <summary>Something that a level has opened.</summary>
[Template(Address)]
public sealed class PermanentRewardIconView : ListViewComponent<PermanentRewardIconItem>
{
    public const string Address = "Assets/GameAssets/Profile/UI/PermanentRewardIconView";

    private Image _icon = null!;

    private static SceneObject Build()
    {
        const float Size = 84 * Sizes.Unit;
        var element = Ui.New("Unlock").Size(Size, Size);
        var view = element.Add<PermanentRewardIconView>();
        // Initialize relies on this field being set here, and puts the Model's picture in place of
        // the coin.
        view._icon = element.Child("Icon").Fill().Icon("items/coin").Get<Image>();
        return element;
    }

    public override Flow Initialize()
    {
        _icon.Picture = Model.Icon;
        // Takes the place of the name "Unlock" given in Build.
        SceneObject.Name = Model.ObjectName;
        return Flow.Completed;
    }
}
