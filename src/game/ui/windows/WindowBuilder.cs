using Engine.Drawing;
using Engine.Motion;
using Engine.Ui;

namespace Core.UI.Components.Window;

/// <summary>What the templates of all windows have in common.</summary>
public static class WindowBuilder
{
    private const float ShowDuration = 0.22f;
    private const float HideDuration = 0.14f;

    /// <summary>What lies behind a window shines through this.</summary>
    public static Color VeilColor { get; } = Color.Parse("1A1230A8");

    /// <summary>
    /// Gives the window a veil and, in the middle, a body that pops up and shrinks away. Goes on with the body.
    /// </summary>
    public static Ui WindowBody(this Ui window, float width, float height)
    {
        var parts = window.Element.GetOrAdd<UIContainer>();
        var veil = window.Fill().Child("Veil").Fill().Image(VeilColor);
        parts.Veil = veil.Add<UIVeil>();
        veil.Button(parts.Veil.OnClickHandler);

        var body = window.Child("Body").Size(width, height).Alpha(1);
        parts.Root = body;
        parts.Animator = body.Add<Animator>();
        parts.AnimatorShowDuration = ShowDuration;
        parts.AnimatorHideDuration = HideDuration;
        var group = body.Get<CanvasGroup>();
        parts.Animator.State("Show", ShowDuration, s => s.Scale(body, 0.85f, 1, Ease.OutBack).Fade(group, 0, 1, duration: 0.12f));
        parts.Animator.State("Hide", HideDuration, s => s.Scale(body, 1, 0.85f).Fade(group, 1, 0));
        return body;
    }

    /// <summary>Makes a button the one that closes the window around it.</summary>
    public static Ui ClosesWindow(this Ui button)
    {
        var parts = button.Element.GetInParents<UIContainer>()
            ?? throw new InvalidOperationException($"{button.Element.Name} lies in no window.");
        parts.Close = button.Element.GetOrAdd<ClickHandler>();
        button.Get<Engine.Ui.Button>().Clicked = parts.Close.OnClickHandler;
        return button;
    }
}
