/*
 * Drives the consent question through a scripted player: Ask starts a session and runs the
 * manager's Setup, Press answers the open question and lets one frame pass, and the tests compare
 * the returned flow with the state kept in the profile. A config asset has to be written before
 * Ask, since Install binds one only if the catalogue already lists it.
 */
using Core.GDPR;
using Core.JsonCore;
using Engine.Assets;
using Engine.Flows;
using Engine.Injection;
using Engine.Platform;

/// <summary>Nobody plays without having agreed, and nobody is asked twice.</summary>
public sealed class GDPRManagerTests : PlayFixture
{
    /// <summary>
    /// Closes the question without choosing a button; it can't be mistaken for an index into
    /// Buttons, which count from 0.
    /// </summary>
    private const int Dismissed = -1;

    private readonly ScriptedServices _player = new();

    public GDPRManagerTests() => SystemServices.Current = _player;

    private GDPRAcceptState Answer => Profile.Get<GDPRProfile>().State;

    [Fact]
    public void The_question_comes_back_until_the_player_accepts()
    {
        Write("Common/Configs/GDPRConfig", """{ "$type": "GDPRConfig", "legalUrl": "https://example.com/terms" }""");
        var asking = Ask();
        Assert.Equal(["accept.terms.view", "accept.terms.ok"], _player.Question!.Buttons);

        // Neither closing the question nor opening the terms with button 0 settles it: the flow
        // stays pending, and the next Press finds a question open again.
        Press(Dismissed);
        Press(0);
        Assert.Equal(["https://example.com/terms"], _player.OpenedAddresses);
        Assert.Equal((GDPRAcceptState.Unknown, false), (Answer, asking.IsCompleted));

        Press(1);
        Assert.Equal((GDPRAcceptState.Accepted, true), (Answer, asking.IsCompleted && asking.Result));
        Assert.Null(_player.Question);
        // The state is saved as its number, so renumbering Accepted would change the meaning of
        // stored profiles.
        Assert.Equal("""{"State":3}""", Json.Serialize(Profile.Get<GDPRProfile>()));
    }

    [Fact]
    public void Who_has_accepted_is_not_asked_again_and_stays_so()
    {
        Start();
        Profile.Get<GDPRProfile>().State = GDPRAcceptState.Accepted;
        // This assignment must have no effect. If it went through, Ask below would open a question
        // and its flow would still be pending.
        Profile.Get<GDPRProfile>().State = GDPRAcceptState.Unknown;
        Quit();

        Assert.True(Ask().Result);
        Assert.Null(_player.Question);
    }

    [Fact]
    public void Without_a_page_to_read_there_is_no_button_for_it()
    {
        Ask();
        Assert.Equal(["accept.terms.ok"], _player.Question!.Buttons);
    }

    private Flow<bool> Ask()
    {
        OpenContent();
        Start();
        return Container.Create<GDPRManager>().Setup();
    }

    private void Press(int button)
    {
        _player.Answer(button);
        Frames(1);
    }

    protected override void Install(Container container)
    {
        container.AddInstance(new KeysAsTexts());
        // Without the asset no config is bound, and the manager then offers the accept button
        // alone.
        if (AssetStore.Current.Catalogue.Find("Common/Configs/GDPRConfig") is not null)
        {
            container.AddInstance(AssetStore.Current.LoadNow<GDPRConfig>("Common/Configs/GDPRConfig")!);
        }
    }
}
