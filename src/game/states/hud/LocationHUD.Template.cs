/*
 * Lays out the HUD in code as three panels that fill the screen and slide to the left, right and
 * top edges. Draw makes the animator first, because the local function Side registers each panel
 * with it. Two columns are module roots, named by the HudWidget slots, and ShowInitiation injects
 * the bound widgets once the HUD is drawn.
 */
using Core.Localization;
using Core.UI;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Ui;
using Game.FlyItems;
using Game.Look;
using Game.Map.MapSelection;
using Game.Rewards;
using Game.Settings;

namespace Game.Common;

/// <summary>What both HUDs look like.</summary>
public abstract partial class LocationHUD
{
    private const float TravelDiameter = 104 * Sizes.Unit;
    /// <summary>
    /// Leaves room above the tasks for the level.
    /// </summary>
    private const float TasksTop = 104 * Sizes.Unit;

    /// <summary>Draws all of it. Each side leaves by its own edge when the HUD has to go.</summary>
    protected void Draw(LocalizationText travelText, Action travel)
    {
        var hud = new Ui(SceneObject);
        Animator = hud.Add<UIAnimator>();
        // The root itself stays where it is, so that only the panels move.
        Animator.ShowAnimation = Animator.HideAnimation = UIAnimation.CenterToCenter;
        ModuleInjector = hud.Add<UIModuleInjector>();

        var left = Side("Left", UIAnimation.LeftToCenter, UIAnimation.CenterToLeft);
        // Anchored to the upper edge, where a negative offset leads down into the screen.
        left.Child("Tasks").Anchor(0, 1).Pivot(0, 1).At(Sizes.ScreenMargin, -TasksTop)
            .Vertical(Sizes.SmallGap, align: Align.UpperLeft).Fit().ModuleRoot(HudWidget.TASKS);
        var ways = MapHUDButton.AddTo(left);
        // The button hangs on what MapHUDButton returns, so it moves with that. Its child of one
        // by one marks the middle of the button under an ID of its own.
        ways.Child("Travel").Anchor(0, 0).Pivot(0, 0)
            .CaptionedButton(Paint.Gold, "map/objects/rowing_boat", travelText, TravelDiameter, travel)
            .Child("Center").Anchor(0.5f, 0.5f).Size(1, 1).Add<Anchor>().SetId("TravelButton_Center");

        var right = Side("Right", UIAnimation.RightToCenter, UIAnimation.CenterToRight);
        var buttons = right.Child("Buttons").Anchor(1, 1).Pivot(1, 1).At(-Sizes.ScreenMargin, -Sizes.ScreenMargin)
            .Vertical(Sizes.Gap, align: Align.UpperCenter).Fit();
        SettingsButton.AddTo(buttons);
        // A column within the column, so the settings button stays on top whatever widgets are
        // injected.
        buttons.Child("More").Vertical(Sizes.Gap, align: Align.UpperCenter).Fit().ModuleRoot(HudWidget.BUTTONS);
        Meta.UI.MergeButton.AddTo(right);

        // Chests come to the middle, where they are opened.
        var chests = hud.Child("Chests").Size(1, 1);
        chests.Add<RewardChestsAnchor>();
        chests.Element.Add(new RewardChestFlyReaction { ReactSfx = LandingBuilder.Sound });

        TopBar.AddTo(Side("Top", UIAnimation.TopToCenter, UIAnimation.CenterToTop), ShowEnergyBank, ShowBank, ShowMetaEnergy);

        // Registers the panel as it creates it; a panel made without this would not slide with the
        // others.
        Ui Side(string name, UIAnimation show, UIAnimation hide)
        {
            var side = hud.Child(name).Fill();
            Animator.Panels.Add(new(side, show, hide));
            return side;
        }
    }
}
