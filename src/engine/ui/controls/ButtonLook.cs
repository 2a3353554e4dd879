using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Shows a button's state by the picture of its image, and lets what lies on it sink in with the press.</summary>
public sealed class ButtonLook : Component
{
    private Button? _button;
    private Image? _image;
    private float _sunk;

    /// <summary>How it usually looks.</summary>
    public Picture? Normal { get; set; }

    /// <summary>How it looks while held down; as usual when there is none.</summary>
    public Picture? Pressed { get; set; }

    /// <summary>How it looks when it doesn't react; as usual when there is none.</summary>
    public Picture? Disabled { get; set; }

    /// <summary>How far label and icon move down with the press, on a button as high as its picture.</summary>
    public float Sinking { get; set; }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        _button = SceneObject.Get<Button>();
        _image = SceneObject.Get<Image>();
    }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        if (_button is not null)
        {
            _button.LookChanged += ShowState;
            ShowState();
        }
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        if (_button is not null)
        {
            _button.LookChanged -= ShowState;
            Sink(0);
        }
    }

    private void ShowState()
    {
        var isPressed = _button!.IsPressed;
        if (_image is not null)
        {
            _image.Picture = (isPressed ? Pressed : _button.IsInteractable ? Normal : Disabled) ?? Normal ?? _image.Picture;
        }

        Sink(isPressed ? Sinking * PictureScale() : 0);
    }

    private float PictureScale() => Normal is { Size.Y: > 0 } ? SceneObject.Rect.Size.Y / Normal.Size.Y : 1;

    private void Sink(float depth)
    {
        var movement = new Vector2(0, _sunk - depth);
        _sunk = depth;
        if (movement.Y == 0)
        {
            return;
        }

        for (var i = 0; i < Transform.Children.Count; i++)
        {
            if (Transform.Children[i] is RectTransform child)
            {
                child.AnchoredPosition += movement;
            }
        }

        if (depth == 0)
        {
            // A layout that ran meanwhile has lifted them already.
            SceneObject.Get<LayoutGroup>()?.MarkDirty();
        }
    }
}
