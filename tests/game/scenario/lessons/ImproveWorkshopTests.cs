using Game.Expedition.Advisor;

/// <summary>The lesson that points at a workshop as long as the player could improve it.</summary>
public sealed class ImproveWorkshopTests : HomeFixture
{
    private const string Lesson = "UpgradeBuildingSoftTutorial";

    public ImproveWorkshopTests()
        : base("M_001ML_Quest11", Lesson) => HearPeopleOut();

    private static bool IsPointing => Get<AdvisorController>().IsActive<MapArrowModel>();

    [Fact]
    public void An_arrow_and_a_hand_lead_to_a_better_kitchen_which_nobody_must_follow()
    {
        Assert.False(IsPointing);
        Give("1 Pots4", "1 Bakes4");
        Host.Until(() => IsPointing);

        Host.Tap("Settings");
        Host.Seconds(1.5);
        Assert.False(IsPointing);
        Host.Tap("Body/Close");
        Host.Seconds(1.5);
        Assert.True(IsPointing);

        Give("-1 Pots4");
        Host.Seconds(1.5);
        Assert.False(IsPointing);

        Give("1 Pots4");
        Host.Seconds(1.5);
        PlayUntil(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        PlayUntil(() => IsPassed(Lesson));
        PlayUntil(() => Find("M_001ML_Kitchen_03") is not null);
        Assert.Empty(Leftovers.Find());
    }
}
