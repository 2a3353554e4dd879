/*
 * Builds the level-up window and fills the fields that the other half of the class works with.
 * List makes the two sections for gifts and unlocks, each with a heading and an element template
 * of its own. Celebrate makes the animator for star and rays, which waits until ShowCompletion
 * sets its "unlocking" integer.
 */
using Core.Audio;
using Core.UI.Components;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.Rewards;

namespace Game.Profile;

[Template(Address)]
public partial class LevelUpWindow
{
    public const string Address = "Assets/GameAssets/Profile/UI/LevelUpWindow";

    private const float Width = 620 * Sizes.Unit;
    private const float Height = 650 * Sizes.Unit;
    /// <summary>
    /// The 140 units over Height make room for the row of unlocks.
    /// </summary>
    private const float HeightWithUnlocks = 790 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("LevelUpWindow");
        var view = window.Add<LevelUpWindow>();
        view.SoundShow = AudioReference.At("Common/Audio/LevelUp");
        // Height is only a start: ShowUnlocks sets the size again once it knows whether there are
        // unlocks.
        var page = window.Window("level.up.title", Width, Height).Vertical(1.5f * Sizes.Gap);

        var sign = page.Child("Sign").Size(400, 360);
        var rays = sign.Child("Rays").Size(540, 540).Icon("ui/rays");
        var star = sign.Child("Star").Size(330, 330).Icon("items/experience");
        view._level = star.Child("Level").Fill(bottom: 20).Number(140, Inks.LevelRim).Get<Label>();
        view._levelUpAnimator = Celebrate(star, rays);

        (view._gifts, view._consumableListView) = List(page, "Gifts", "level.up.gifts", RewardView.Address);
        (view._unlocks, view._permanentListView) = List(page, "Unlocks", "level.up.unlocks", PermanentRewardIconView.Address);

        page.Child("Continue").GreenButton("level.up.continue", () => view.Hide().SafeForget());
        return window;
    }

    /// <summary>
    /// The section is returned beside its list, so that the heading can be hidden with it when
    /// there is nothing to show.
    /// </summary>
    private static (SceneObject Section, ListView List) List(Ui page, string name, string title, string element)
    {
        var section = page.Child(name).Vertical(Sizes.SmallGap);
        section.Child("Heading").Heading(title);
        var list = section.Child("List").Horizontal(Sizes.Gap).Add<ListView>();
        list.Element = element;
        return (section, list);
    }

    private static Animator Celebrate(Ui star, Ui rays)
    {
        var animator = star.Add<Animator>();
        // The star rests here until the integer rises above 0.
        animator.State("Waiting");
        // The star springs from 0.7 to its full size in half a second.
        animator.State("Unlocking", 0.5f, s => s.Scale(star, 0.7f, 1, Ease.OutBack)).On(Unlocking, count => count > 0);
        // The rays loop on layer 1, one turn in 24 s, and so don't depend on the star's state.
        animator.State("Turning", 24, s => s.Rotate(rays, 0, 360, Ease.Linear), loop: true, layer: 1);
        return animator;
    }
}
