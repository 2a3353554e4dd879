using Core.Audio;
using Engine.Motion;
using Engine.Ui;

namespace Core.UI.Components.Button;

/// <summary>Gives a button its sounds, and tells the animator beside it when it is released.</summary>
public sealed class ButtonAnimator : Component, IPointerDown, IPointerUp
{
    public const string BREATHING = "Breathing";
    public const string RELEASED = "Released";

    private Animator? _animator;
    private bool _pointerDown;

    /// <summary>Whether the button moves gently while nobody touches it.</summary>
    public bool Breathing
    {
        get;
        set
        {
            field = value;
            Breathe(value);
        }
    }

    public AudioReference? SoundUp { get; set; }

    public AudioReference? SoundDown { get; set; }

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        AudioManager?.PlaySound(SoundDown);
        Breathe(false);
        _pointerDown = true;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        _animator?.SetTrigger(RELEASED);
        Breathe(Breathing);
        if (_pointerDown)
        {
            AudioManager?.PlaySound(SoundUp);
            _pointerDown = false;
        }
    }

    protected override void OnCreate() => _animator = SceneObject.Get<Animator>();

    protected override void OnEnable()
    {
        Breathe(Breathing);
        _pointerDown = false;
    }

    private void Breathe(bool isBreathing)
    {
        if (isBreathing && _animator?.HasState(BREATHING) == false)
        {
            LearnToBreathe(_animator);
        }

        _animator?.SetBool(BREATHING, isBreathing);
    }

    // Few buttons ever do, so only those carry the states for it. The first breath waits until a released button is still.
    private void LearnToBreathe(Animator animator)
    {
        const int Layer = 1;
        animator.State("Still", layer: Layer).On(BREATHING, false);
        animator.State("Before a breath", 0.4f, layer: Layer).On(BREATHING, true).Then(BREATHING);
        animator.State(BREATHING, 2, s => s
            .Scale(Transform, 1, 1.06f, Ease.InOutSine, duration: 1)
            .Scale(Transform, 1.06f, 1, Ease.InOutSine, at: 1, duration: 1), loop: true, layer: Layer);
    }
}
