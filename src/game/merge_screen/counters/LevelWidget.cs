/*
 * Shows the player's level, and the experience against what the next level takes. The widget sets
 * itself up on injection and again at each level-up.
 */
using Engine.Text;
using Game.Look;
using Game.Profile;
using Game.Profile.Events;

namespace Game.UI;

/// <summary>The player's level, and how much experience is missing for the next one.</summary>
public sealed class LevelWidget : Widget
{
    public ProgressBar Slider { get; init; } = null!;

    public Label Maximum { get; init; } = null!;

    public Label Level { get; init; } = null!;

    [Inject]
    private PlayerController PlayerController { get; set; } = null!;

    [Inject]
    private LevelBalanceConfig LevelBalanceConfig { get; set; } = null!;

    private int NextLevelExperience => LevelBalanceConfig.GetNextLevelExperience(PlayerController.PlayerRecord.Level);

    /// <summary>
    /// With 30 of 120 the bar stands at 0.25; the cast keeps the fraction.
    /// </summary>
    protected override void AmountUpdated(int count) => Slider.Value = count / (float)NextLevelExperience;

    [Inject]
    [EventHandler(LevelOfProfileEvent.LEVEL_UP)]
    private void ShowLevel()
    {
        Level.Text = $"{PlayerController.PlayerRecord.Level}";
        Maximum.Text = $"{NextLevelExperience}";
        // Comes last, as the same count is another share of the new maximum.
        ResetCount();
    }
}
