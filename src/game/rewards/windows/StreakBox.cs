/*
 * Shows a box in one of two colours, with a closed and an open picture for each. Build creates the
 * pictures and three animator states per colour: closed, trembling and open. ShowClosed and
 * ShowOpen go straight to a state, while Open plays the last two in turn. The flag isLast picks
 * the colour anew at each call, so one box needs the same value throughout.
 */
using Engine.Motion;
using Engine.Ui;

namespace Game.Rewards;

/// <summary>The box out of which a streak's rewards come: red for the last one, else blue. It trembles before it opens.</summary>
public sealed class StreakBox : Component
{
    /// <summary>
    /// Added to the colour, this names a state: "Box_Red" gives "Box_Red_Available".
    /// </summary>
    private const string Available = "_Available";
    private const string Opened = "_Open";
    /// <summary>
    /// The three swings fill it: 0.08 + 0.09 + 0.08 seconds.
    /// </summary>
    private const float AvailableDuration = 0.25f;
    private const float OpenDuration = 0.6f;

    private Animator _animator = null!;

    internal static StreakBox Build(Ui place)
    {
        place.Untouchable();
        var box = place.Add<StreakBox>();
        box._animator = place.Add<Animator>();
        // For false the colour is "Box_Blue", with the icons "ui/box_blue" and "ui/box_blue_open".
        var boxes = new[] { false, true }.Select(ColorOf).ToDictionary(color => color, color => (
            Closed: place.Child(color).Fill().Icon($"ui/{color.ToLowerInvariant()}").Element,
            Open: place.Child(color + Opened).Fill().Icon($"ui/{color.ToLowerInvariant()}_open").Hidden().Element));
        foreach (var (color, (closed, open)) in boxes)
        {
            box._animator.State(color, 0, s => Show(s, closed));
            box._animator.State(color + Available, AvailableDuration, s => Show(s, closed)
                .Rotate(closed.Transform, 0, 7, duration: 0.08f)
                .Rotate(closed.Transform, 7, -7, at: 0.08f, duration: 0.09f)
                .Rotate(closed.Transform, -7, 0, at: 0.17f, duration: 0.08f));
            box._animator.State(color + Opened, OpenDuration, s => Show(s, open).Scale(open.Transform, 0.7f, 1.1f, Ease.OutBack));
        }

        return box;

        // Switches all four pictures, not just one pair, so nothing of the state before stays
        // visible, even in the other colour.
        Storyboard Show(Storyboard storyboard, SceneObject shown)
        {
            foreach (var picture in boxes.Values.SelectMany(pair => new[] { pair.Closed, pair.Open }))
            {
                storyboard.Switch(picture, picture == shown);
            }

            return storyboard;
        }
    }

    /// <summary>
    /// Ends after 0.25 + 0.6 = 0.85 seconds. Without the first wait the opening would cut off the
    /// trembling.
    /// </summary>
    public async Flow Open(bool isLast, CancellationToken token)
    {
        _animator.Play(ColorOf(isLast) + Available);
        await Flow.Delay(AvailableDuration, token);
        _animator.Play(ColorOf(isLast) + Opened);
        await Flow.Delay(OpenDuration, token);
    }

    public void ShowClosed(bool isLast) => _animator.Play(ColorOf(isLast));

    /// <summary>
    /// Plays the same state as the end of Open, so the box grows here too, but nobody waits for it.
    /// </summary>
    public void ShowOpen(bool isLast) => _animator.Play(ColorOf(isLast) + Opened);

    private static string ColorOf(bool isLast) => isLast ? "Box_Red" : "Box_Blue";
}
