/*
 * Draws one island of the map from a LocationIconItem. Build makes the elements and sets the
 * private fields, so it has to run before Initialize, which loads the picture and fills in name,
 * place and anchors. Refresh then shows whatever may change later: state, quest card and timer.
 * Open and Complete play their animation first and write the new state into the model only
 * afterwards, so the old look stays until the end. Taps and the end of the countdown go out
 * through the callbacks of the model.
 */
using Core.Common;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Ui;
using Game.Location;
using Game.Look;
using Time = Core.Common.Time;

namespace Game.Map.MapSelection;

/// <summary>An island of the map, with its name and, on its last day, the time that is left.</summary>
[Template(Address)]
public sealed class ExpeditionIconView : ListViewComponent<LocationIconItem>
{
    public const string Address = "Assets/GameAssets/UI/Map/ExpeditionIcon";

    private const float Size = 214 * Sizes.Unit;
    /// <summary>
    /// Both the length of the "open" and "completed" animations and the wait in Play, so that the
    /// state changes just as the movement ends.
    /// </summary>
    private const float AnimationSeconds = 0.9f;

    private Ui _isle;
    private SceneObject? _icon;
    private LocalizationModule _localization = null!;
    private Anchor _anchor = null!;
    private Anchor _topAnchor = null!;
    private Animator _animator = null!;
    private Timer _timer = null!;
    private Image _quest = null!;
    private StateViewContainer _states = null!;

    public override async Flow Initialize()
    {
        // A picture left from an earlier call goes first, or two would lie over each other in
        // _isle.
        _icon?.Destroy();
        // An unknown island has no asset, so _icon becomes null and the next line does nothing.
        _icon = Model.Asset is { } asset && await AssetStore.Current.Load<ITemplate>(asset) is { } template ? template.Build() : null;
        _icon?.Transform.SetParent(_isle.Element.Transform, keepWorldPlace: false);
        SceneObject.Name = Model.Id.Length > 0 ? Model.Id : LocationIconItem.COMING_SOON;
        SceneObject.Rect.AnchoredPosition = Model.Position * Sizes.Unit;
        _localization.UpdateKey(Model.Key);
        _anchor.SetId(Model.Id);
        // MapSelectionWindow.ShowQuestHint puts together the same "Top_" id to aim its arrow;
        // change both together.
        _topAnchor.SetId("Top_" + Model.Id);
        Refresh();
    }

    /// <summary>Shows the state that the island has now.</summary>
    public void Refresh()
    {
        _states.State = Model.State;
        _quest.Picture = Model.Quest;
        // The parent of the picture is the card from DrawQuest, so the whole card goes, frame
        // included. It also stays away while the island lies in the fog.
        _quest.Transform.Parent!.SceneObject.SetActive(Model.Quest is not null && Model.State != LocationState.PENDING_UNLOCK);
        _timer.SceneObject.SetActive(Model.State == LocationState.ACTIVE_ON_END_TIMER);
        if (Model.State == LocationState.ACTIVE_ON_END_TIMER)
        {
            // The rest is passed as a function, so each call reads EndTime and the clock anew:
            // with an EndTime of 5000 and a clock at 4940 it gives 60 seconds.
            _timer.Countdown(() => Model.EndTime - TimeMachine.NowSeconds(), Time.WidgetFormat);
        }
    }

    /// <summary>The fog lifts from a new island.</summary>
    public Flow Open(CancellationToken token) => Play("open", LocationState.ACTIVE_NEW, token);

    /// <summary>Its time is over.</summary>
    public Flow Complete(CancellationToken token) => Play("completed", LocationState.COMPLETE, token);

    private static SceneObject Build()
    {
        var place = Ui.New("Isle").Size(Size, Size);
        var view = place.Add<ExpeditionIconView>();
        // COMING_SOON stands beside the location states because the items for unknown islands use
        // it as their state.
        place.States(
            LocationState.PENDING_UNLOCK, LocationState.INITIAL, LocationState.ACTIVE_NEW, LocationState.ACTIVE_NOT_PASSED,
            LocationState.ACTIVE_PASSED, LocationState.ACTIVE_ON_END_TIMER, LocationState.COMPLETE, LocationIconItem.COMING_SOON);
        view._states = place.Get<StateViewContainer>();
        view._anchor = place.Add<Anchor>();

        var button = place.Child("Button").Fill().Button(view.OnTap).Clicks();
        // The land is invisible under the fog, pale when complete and opaque in the other states.
        view._isle = button.Child("Isle").Fill().Alpha(1)
            .When(LocationState.PENDING_UNLOCK, static isle => isle.Alpha(0))
            .When(LocationState.COMPLETE, static isle => isle.Alpha(0.55f))
            .Otherwise(static isle => isle.Alpha(1));
        // The model stays PENDING_UNLOCK while "open" plays, so the fog is still shown while it
        // fades; the change to ACTIVE_NEW then hides it.
        var fog = button.Child("Fog").Fill().Icon("ui/isle_next").Alpha(1).Untouchable().ShownIn(LocationIconItem.COMING_SOON, LocationState.PENDING_UNLOCK);
        button.Child("Done").Anchor(0.74f, 0.3f).Size(58 * Sizes.Unit, 58 * Sizes.Unit).Icon("ui/icon_check").Untouchable()
            .ShownIn(LocationState.ACTIVE_PASSED, LocationState.ACTIVE_ON_END_TIMER, LocationState.COMPLETE);
        view._quest = DrawQuest(button);
        view._topAnchor = button.Child("Top").Anchor(0.5f, 0.86f).Size(1, 1).Add<Anchor>();

        var name = place.Child("Name").Anchor(0.5f, 0).Pivot(0.5f, 1).At(0, 12 * Sizes.Unit).Size(230 * Sizes.Unit, 40 * Sizes.Unit);
        view._localization = name.Number(Sizes.CardTitle, Inks.TitleRim).Say(default).Get<LocalizationModule>();
        view._timer = place.Child("Timer").Anchor(0.5f, 0).Pivot(0.5f, 1).At(0, -28 * Sizes.Unit).Size(150 * Sizes.Unit, 36 * Sizes.Unit)
            .Number(Sizes.Count).Add<Timer>();
        view._timer.TimerComplete += _ => view.OnTimerComplete();
        // Comes last, since the animations need the button, the land and the fog to exist.
        view._animator = Animate(place, button, view._isle, fog);
        return place;
    }

    /// <summary>A small card like the quest's own, which says that it leads here.</summary>
    private static Image DrawQuest(Ui button)
    {
        const float Card = 70 * Sizes.Unit;
        var card = button.Child("Quest").Anchor(0.14f, 0.82f).Size(Card, Card).Image("ui/panel_card").Untouchable();
        var (body, animator) = ((RectTransform)card, card.Add<Animator>());
        // The card pops up once in 0.35 seconds and then passes into the endless "Beckoning".
        animator.State("Appearing", 0.35f, s => s.Scale(body, 0, 1, Ease.OutBack)).Then("Beckoning");
        // The card grows for 0.25 seconds and shrinks for 0.45, so it is back at 0.7 and rests for
        // 0.9 before the loop of 1.6 seconds begins again.
        animator.State("Beckoning", 1.6f, s => s
            .Scale(body, 1, 1.14f, Ease.OutQuad, duration: 0.25f).Scale(body, 1.14f, 1, Ease.InOutSine, at: 0.25f, duration: 0.45f), loop: true);
        return card.Child("Icon").Fill(Card * 0.13f, Card * 0.1f, Card * 0.13f, Card * 0.14f).Untouchable()
            .Element.Add(new Image { KeepsAspect = true });
    }

    private static Animator Animate(Ui place, Ui button, Ui isle, Ui fog)
    {
        // The three parts nest: body is the button, which holds land and fog, so scaling body
        // moves them too, but not the name and the timer, which hang on place.
        RectTransform body = button, land = isle, puffs = fog;
        var (landAlpha, fogAlpha) = (isle.Get<CanvasGroup>(), fog.Get<CanvasGroup>());
        var animator = place.Add<Animator>();
        // Has no length and puts scales and fog back to normal. It leaves out the alpha of the
        // land, which depends on the state of the island.
        animator.State("Still", 0, s => s.Scale(body, 1, 1).Scale(land, 1, 1).Scale(puffs, 1, 1).Fade(fogAlpha, 1, 1));
        // The land is opaque after 0.3 seconds while the fog thins out until 0.7, so the island is
        // seen to come out of it.
        animator.State("open", AnimationSeconds, s => s
            .Fade(fogAlpha, 1, 0, duration: 0.7f).Scale(puffs, 1, 1.3f, Ease.OutQuad, duration: 0.7f)
            .Fade(landAlpha, 0, 1, duration: 0.3f).Scale(land, 0.5f, 1, Ease.OutBack));
        animator.State("completed", AnimationSeconds, s => s
            .Scale(body, 1, 1.15f, Ease.OutQuad, duration: 0.25f).Scale(body, 1.15f, 1, Ease.InOutSine, at: 0.25f));
        return animator;
    }

    /// <summary>
    /// A cancelled token makes the delay throw, so the model keeps its old state; PlayAnimations in
    /// the window catches that.
    /// </summary>
    private async Flow Play(string animation, string state, CancellationToken token)
    {
        _animator.Play(animation);
        await Flow.Delay(AnimationSeconds, token);
        Model.State = state;
        Refresh();
    }

    /// <summary>
    /// OnClick is null for the known island before the first choice, and a tap then does nothing.
    /// </summary>
    private void OnTap() => Model.OnClick?.Invoke();

    private void OnTimerComplete()
    {
        // The flag is set before the callback, so a timer that completes again can't report the
        // same end twice.
        if (Model is { State: LocationState.ACTIVE_ON_END_TIMER, IsEnded: false })
        {
            Model.IsEnded = true;
            Model.OnEndTimer?.Invoke(Model);
        }
    }
}
