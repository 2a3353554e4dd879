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
    public bool Breathing { get; set; }

    public AudioReference? SoundUp { get; set; }

    public AudioReference? SoundDown { get; set; }

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        AudioManager?.PlaySound(SoundDown);
        _pointerDown = true;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        _animator?.SetTrigger(RELEASED);
        if (_pointerDown)
        {
            AudioManager?.PlaySound(SoundUp);
            _pointerDown = false;
        }
    }

    protected override void OnCreate() => _animator = SceneObject.Get<Animator>();

    protected override void OnEnable()
    {
        _animator?.SetBool(BREATHING, Breathing);
        _pointerDown = false;
    }
}
