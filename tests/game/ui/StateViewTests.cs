/*
 * Tests how a state container passes a named state on to the elements below it, which change their
 * look or visibility by the rules attached to them. Trees are built in code with States, When,
 * Otherwise and ShownIn, then driven through the container's State or a StateButton. Only the last
 * test puts its tree into a scene, because there the container acts on being switched on.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;

public sealed class StateViewTests : GameFixture
{
    private static readonly Color s_gold = new(1, 0.8f, 0);

    [Fact]
    public void Each_element_looks_as_its_state_says_and_the_first_look_of_several_counts()
    {
        var card = Ui.New("Card").States("On", "Off");
        var icon = card.Child("Icon").Image(Color.Clear)
            .When("On", i => i.Tint(s_gold))
            .When(["On", "Off"], i => i.Tint(Color.White))
            .Otherwise(i => i.Tint(Color.Clear));
        var check = card.Child("Check").ShownIn("On");
        var states = card.Get<StateViewContainer>();

        // "On" fits both When rules and takes the first, gold. "Off" fits only the second, white.
        // An unknown name and null fall through to Otherwise, clear.
        Assert.Equal((s_gold, true), Look("On"));
        Assert.Equal((Color.White, false), Look("Off"));
        Assert.Equal((Color.Clear, false), Look("Unknown"));
        Assert.Equal((Color.Clear, false), Look(null));

        (Color, bool) Look(string? state)
        {
            states.State = state;
            return (icon.Get<Image>().Color, check.Element.IsActiveSelf);
        }
    }

    [Fact]
    public void A_state_is_shown_again_when_it_is_set_again_and_reaches_no_further_than_the_next_container()
    {
        var card = Ui.New("Card").States("On");
        var gone = card.Child("Gone").ShownIn("On");
        var own = card.Child("Own").ShownIn("On");
        // Inner is a container itself, so its "Never" rule answers to its own state. If the card's
        // "On" reached it, the rule would switch it off.
        var inner = card.Child("Inner").States("On").ShownIn("Never").Child("Deep").ShownIn("Never");
        var states = card.Get<StateViewContainer>();
        states.State = "On";

        // Own is hidden by hand and gone is destroyed behind the container's back. Setting the
        // same state must still apply it, bring own back and get past the missing element.
        own.Hidden();
        gone.Element.Destroy();
        states.State = "On";

        Assert.Equal((true, true), (own.Element.IsActiveSelf, inner.Element.IsActiveSelf));
    }

    [Fact]
    public void A_switch_shows_its_state_and_tells_of_a_click()
    {
        var button = Ui.New("Music").States("On", "Off");
        var (music, changes) = (button.Add<StateButton>(), 0);
        music.StateViewContainer = button.Get<StateViewContainer>();
        music.Changed = () => changes++;

        music.OnClick();
        Assert.Equal((true, "On", 1), (music.State, music.StateViewContainer.State, changes));
        // Without notify the state and the look still change, but Changed isn't called, so the
        // count stays at 1.
        music.SetState(false, notify: false);
        Assert.Equal((false, "Off", 1), (music.State, music.StateViewContainer.State, changes));
    }

    [Fact]
    public void A_container_can_pick_a_state_each_time_it_is_switched_on()
    {
        // The fixed seed makes the picks repeatable, so whether fifty rounds reach all three
        // states doesn't vary from run to run.
        Rng.Seed(3);
        var cloud = Ui.New("Cloud").States("Small", "Large", "Torn");
        var states = cloud.Get<StateViewContainer>();
        states.Randomize = true;
        LoadedScenes.Current.Active.Add(cloud);
        var seen = new HashSet<string?>();
        for (var i = 0; i < 50; i++)
        {
            cloud.Element.SetActive(false);
            cloud.Element.SetActive(true);
            seen.Add(states.State);
        }

        Assert.Equal(["Large", "Small", "Torn"], seen.Order());
    }
}
