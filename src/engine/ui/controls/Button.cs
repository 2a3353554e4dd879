using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Something to click. How it looks while pressed or switched off is up to a <see cref="ButtonLook"/>.</summary>
public class Button : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit, ISubmit
{
    private bool _isInteractable = true;
    private bool _isHeld;
    private bool _isUnderFinger;
    private bool _couldReact;

    /// <summary>Raised when <see cref="IsPressed"/> or <see cref="IsInteractable"/> may have changed.</summary>
    public event Action? LookChanged;

    /// <summary>What a click does. Others can add to it, or replace it whole.</summary>
    public Action? Clicked { get; set; }

    /// <summary>The button's own switch. The groups around it can keep it from reacting as well.</summary>
    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            if (_isInteractable != value)
            {
                _isInteractable = value;
                LookChanged?.Invoke();
            }
        }
    }

    /// <summary>
    /// Whether it costs something, itself or what lies on it. Then a hand under which it comes is heard only when there was time
    /// to read it, and one that taps on and on only when it has rested.
    /// </summary>
    public bool IsCostly { get; set; }

    /// <summary>True while a finger holds it down.</summary>
    public bool IsPressed => _isHeld && _isUnderFinger && _isInteractable;

    /// <summary>Does what a click does, if the button and the groups around it are interactable.</summary>
    public virtual void Click()
    {
        if (CanReact)
        {
            Clicked?.Invoke();
        }
    }

    /// <inheritdoc/>
    public void OnPointerDown(PointerEvent pointer)
    {
        _couldReact = CanReact;
        SetState(isHeld: _couldReact, _isUnderFinger);
    }

    /// <inheritdoc/>
    public void OnPointerUp(PointerEvent pointer) => SetState(isHeld: false, _isUnderFinger);

    /// <inheritdoc/>
    public void OnPointerEnter(PointerEvent pointer) => SetState(_isHeld, isUnderFinger: true);

    /// <inheritdoc/>
    public void OnPointerExit(PointerEvent pointer) => SetState(_isHeld, isUnderFinger: false);

    /// <inheritdoc/>
    public void OnPointerClick(PointerEvent pointer)
    {
        // One that was still fading in when the finger came down doesn't react after all.
        if (_couldReact)
        {
            Click();
        }
    }

    /// <inheritdoc/>
    public void OnSubmit() => Click();

    /// <inheritdoc/>
    protected override void OnDisable() => SetState(isHeld: false, isUnderFinger: false);

    /// <summary>Whether neither the button itself nor a group around it is switched off.</summary>
    internal bool CanReact => _isInteractable && IsActiveAndEnabled && CanvasGroup.IsInteractableAt(Transform);

    private void SetState(bool isHeld, bool isUnderFinger)
    {
        var wasPressed = IsPressed;
        _isHeld = isHeld;
        _isUnderFinger = isUnderFinger;
        if (IsPressed != wasPressed)
        {
            LookChanged?.Invoke();
        }
    }
}
