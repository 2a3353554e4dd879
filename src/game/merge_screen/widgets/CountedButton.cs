/*
 * Puts a number, a badge and turning rays on a round button, all driven by Count. Build makes the
 * parts and ties the rays to the animator's glow flag; the badge and the glow are on only above 0.
 * OnEnable assigns Count to itself to give the animator its flag again.
 */
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.UI;

/// <summary>A round button with a number on it. It glows while there is anything to be had.</summary>
public sealed class CountedButton : Component
{
    private const string Glow = "glow";

    private Label _counter = null!;
    private SceneObject _badge = null!;
    private Animator _animator = null!;

    public int Count
    {
        get;
        // An equal value must not be skipped here, or the assignment in OnEnable would do nothing.
        set
        {
            field = value;
            _counter.Text = $"{value}";
            _badge.SetActive(value > 0);
            _animator.SetBool(Glow, value > 0);
        }
    }

    public static CountedButton Build(Ui place, string icon, Action onClick, float size)
    {
        // Invisible at first; the states below fade it through its CanvasGroup.
        var shine = place.Child("Glow").Size(size * 1.5f, size * 1.5f).Image("ui/rays").Alpha(0).Untouchable();
        var button = place.Child("Button").RoundButton(Paint.Blue, icon, onClick, size);
        var badge = button.Child("Badge").Anchor(0.86f, 0.14f).Size(size * 0.4f, size * 0.41f).Image("ui/round_red").Untouchable();
        var (group, rays) = (shine.Get<CanvasGroup>(), (RectTransform)shine);
        var view = place.Add<CountedButton>();
        view._badge = badge;
        view._counter = badge.Child("Count").Fill(bottom: size * 0.03f).Number(Sizes.Count, Paint.Red.Rim()).Get<Label>();
        view._animator = place.Add<Animator>();
        // The flag chooses between rays held at 0 and rays that fade in to 0.9. A full, even turn
        // ends at the angle where it began, so the loop shows no jump.
        view._animator.State("still", 0.2f, s => s.Fade(group, 0, 0)).On(Glow, false);
        view._animator
            .State("glowing", 6, s => s.Fade(group, 0, 0.9f, duration: 0.4f).Rotate(rays, 0, -360, Ease.Linear), loop: true).On(Glow, true);
        return view;
    }

    // The animator forgets the glow when it is switched off.
    protected override void OnEnable() => Count = Count;
}
