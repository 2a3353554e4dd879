using System.Globalization;
using Engine.Input;
using Engine.Scenes;
using Engine.Text;

namespace Engine.Ui;

/// <summary>A line that the player can type into, after pressing it. It is shown by the label on it or in it.</summary>
public sealed class TextField : Component, IUpdate, ISubmit
{
    private string _text = "";
    private Label? _label;
    private bool _wasFocused;

    /// <summary>Raised with the new text after every change that the player makes.</summary>
    public event Action<string>? Changed;

    /// <summary>Raised with the text when the player confirms it with the Enter key.</summary>
    public event Action<string>? Submitted;

    /// <summary>Raised with the text when the player turns to something else, also after confirming it.</summary>
    public event Action<string>? Left;

    /// <summary>What stands in it.</summary>
    public string Text
    {
        get => _text;
        set
        {
            _text = value;
            Show();
        }
    }

    /// <summary>True while typed letters go into it.</summary>
    public bool IsFocused => ReferenceEquals(PointerEvents.Current.Selected, SceneObject);

    /// <inheritdoc/>
    public void OnSubmit()
    {
        PointerEvents.Current.Selected = null;
        Submitted?.Invoke(_text);
    }

    /// <inheritdoc/>
    public void Update()
    {
        if (IsFocused != _wasFocused)
        {
            _wasFocused = IsFocused;
            Show();
            if (!_wasFocused)
            {
                Left?.Invoke(_text);
            }
        }

        if (!_wasFocused || !PointerEvents.Current.IsEnabled)
        {
            return;
        }

        var edited = _text + InputState.Current.Text;
        if (InputState.Current.WentDown(Key.Backspace))
        {
            var letters = new StringInfo(edited);
            edited = letters.LengthInTextElements > 1 ? letters.SubstringByTextElements(0, letters.LengthInTextElements - 1) : "";
        }

        if (edited != _text)
        {
            Text = edited;
            Changed?.Invoke(edited);
        }
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        _label = SceneObject.GetInChildren<Label>(includeInactive: true);
        _label?.ReadsTags = false;
        Show();
    }

    private void Show() => _label?.Text = _wasFocused ? _text + "|" : _text;
}
