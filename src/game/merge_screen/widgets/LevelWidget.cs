using Engine.Text;
using Engine.Ui;
using Game.FlyItems;
using Game.Look;
using Game.Profile;
using Game.Profile.Events;
using PendingRewards = Core.RewardManager.RewardManager;

namespace Game.UI;

/// <summary>The player's level and the experience on the way to the next one.</summary>
public sealed class LevelWidget(WidgetParts parts) : Widget(parts)
{
    private ProgressBar _slider = null!;
    private Label _maximumText = null!;
    private Label _level = null!;
    private int _experience;

    [Inject]
    private PlayerController PlayerController { get; set; } = null!;

    [Inject]
    private LevelBalanceConfig LevelBalanceConfig { get; set; } = null!;

    [Inject]
    private PendingRewards RewardManager { get; set; } = null!;

    private int Maximum => LevelBalanceConfig.GetNextLevelExperience(PlayerController.PlayerRecord.Level);

    public static LevelWidget Build(Ui place)
    {
        const float Bar = 190 * Sizes.Unit;
        const float Star = 84 * Sizes.Unit;
        place.Size(Star + Bar, Star);
        var bar = place.Child("Bar").Anchor(1, 0.5f).Pivot(1, 0.5f).ProgressBar(Bar);
        var (amount, maximum) = bar.OutOf(text => text.Number(Sizes.Count, Inks.ProgressRim));
        var star = place.Child("Star").Anchor(0, 0.5f).Pivot(0, 0.5f).Size(Star, Star)
            .Icon("items/experience").LandingPlace(WidgetParts.Items.Experience);
        var level = star.Child("Level").Fill(top: Star * 0.08f).Number();
        return place.Element.Add(new LevelWidget(WidgetParts.Of(place, amount, items => items.Experience))
        {
            _slider = bar.Get<ProgressBar>(),
            _maximumText = maximum.Get<Label>(),
            _level = level.Get<Label>(),
        });
    }

    /// <summary>
    /// Experience is taken only for a new level, when its window closes, and nobody should see their own count back. Until then
    /// the old level's share doesn't count for the next one.
    /// </summary>
    public override void UpdateCount(int count, bool instant)
    {
        var left = count - RewardManager.GetPrice(Item);
        base.UpdateCount(left, instant || left < _experience);
    }

    // What is too much already belongs to the next level, which waits for its turn.
    protected override int ToShow(int count) => Math.Min(count, Maximum);

    protected override void AmountUpdated(int count)
    {
        _experience = count;
        _slider.Value = (float)count / Maximum;
    }

    [Inject]
    [EventHandler(LevelOfProfileEvent.LEVEL_UP)]
    private void ShowLevel()
    {
        _level.Text = $"{PlayerController.PlayerRecord.Level}";
        _maximumText.Text = $"{Maximum}";
        ResetCount();
    }
}
