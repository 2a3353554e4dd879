/*
 * Puts the map button into a corner and decides whether it is there. AddTo builds it and returns
 * the part that is shown only in the Active state, so whatever else is added there comes and goes
 * with the button. Refresh checks a requirement at injection and after quest events, while a
 * tutorial event can switch the button on regardless of it. A tap opens the map unless the
 * tutorial locks it.
 */
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.StateView;
using Engine.Ui;
using Game.Look;
using Game.Merge;
using Game.Merge.Configs;
using Game.Meta;
using Game.Quests;
using Game.Requirements;
using Game.Tutorial;
using Game.UI;

namespace Game.Map.MapSelection;

/// <summary>Opens the map, from the moment on when there is somewhere to go.</summary>
public sealed class MapHUDButton : Component
{
    private const string Active = "Active";
    private const string Inactive = "Inactive";
    private const float Diameter = Sizes.RoundButton;
    private const float Above = 140 * Sizes.Unit;

    private StateViewContainer _container = null!;
    private Anchor _anchor = null!;
    /// <summary>
    /// Once set it stays set for the life of this component and outweighs the requirement, so a
    /// later quest event can't hide the button again.
    /// </summary>
    private bool _isActivated;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private ViewRequirements Requirements { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    /// <summary>Goes on with the place for other ways to leave the island, which are there as long as the button is.</summary>
    public static Ui AddTo(Ui corner)
    {
        var place = corner.Child("Ways").Anchor(0, 0).Pivot(0, 0).At(Sizes.ScreenMargin, Sizes.ScreenMargin).Size(1, 1).States(Active, Inactive);
        var view = place.Add<MapHUDButton>();
        view._container = place.Get<StateViewContainer>();
        var ways = place.Child("Open").Fill().ShownIn(Active);
        // Half of what the diameter leaves of 104 units goes to the left, which centres the button
        // in a column of that width.
        var button = ways.Child("Map").Anchor(0, 0).Pivot(0, 0).At((104 * Sizes.Unit - Diameter) / 2, Above)
            .RoundButton(Paint.Blue, "ui/icon_map", view.OnButtonClick);
        view._anchor = button.Add<Anchor>();
        view._anchor.SetId("MapButton");
        button.Child("Center").Anchor(0.5f, 0.5f).Size(1, 1).Add<Anchor>().SetId("MapButton_Center");
        button.Child("Top").Anchor(0.5f, 1).Size(1, 1).Add<Anchor>().SetId("MapButton_Top");
        return ways;
    }

    /// <summary>
    /// Inject on the method gives the button a state at the start, without waiting for the first
    /// quest event.
    /// </summary>
    [Inject]
    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    private void Refresh()
    {
        // At home the button has a requirement of its own.
        var requirement = Context.Config is HomeLocationConfig ? Requirements.MapButtonAtHome : Requirements.MapButton;
        _container.State = _isActivated || RequirementChecker.Check(requirement) ? Active : Inactive;
    }

    [EventHandler(GameTutorialEvent.HARD_ACTIVATE_BUTTON)]
    private void Activate(string? value)
    {
        // The event names its button by anchor id, here "MapButton"; other values, null among
        // them, are ignored.
        if (value == _anchor.Id)
        {
            _isActivated = true;
            _container.State = Active;
        }
    }

    private void OnButtonClick()
    {
        // True means that the tutorial holds the button, so the tap is dropped.
        if (!UITutorialLocker.Check())
        {
            WindowManager.Show(new MapSelectionModel());
        }
    }
}
