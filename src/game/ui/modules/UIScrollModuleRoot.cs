using System.Numerics;
using Core.Common.Extensions;
using Core.UI.Components.Widget;
using Core.UI.ModuleInjection;
using Engine.Motion;
using Engine.Ui;

namespace Core.UI.Components;

/// <summary>A column of equally high modules that scrolls, with arrows that show where there is more.</summary>
public sealed class UIScrollModuleRoot : Component
{
    private Tween? _movement;

    /// <summary>The frame through which the column is seen.</summary>
    public required RectTransform Container { get; init; }

    public required ScrollView ScrollRect { get; init; }

    public required UIModuleRoot Root { get; init; }

    public required SceneObject ArrowUp { get; init; }

    public required SceneObject ArrowDown { get; init; }

    public required float SlotHeight { get; init; }

    private RectTransform Content => ScrollRect.Content!;

    /// <summary>Shows the arrows that there is reason for.</summary>
    [EventHandler(WidgetEvent.INJECT)]
    [EventHandler(WidgetEvent.REJECT)]
    public void Refresh() => ShowArrows(ScrollRect.NormalizedPosition);

    [EventHandler(ScrollerEvent.SCROLL)]
    public void OnScroll(string id) => ScrollTo(id);

    /// <summary>Scrolls a module into the middle and then makes the call; at once when there is no such module.</summary>
    public void ScrollTo(string instanceID, Action? done = null)
    {
        if (Root.Find(instanceID) is { } module)
        {
            var middle = SlotHeight * (module.Transform.SiblingIndex + 0.5f);
            Move(middle - (ScrollRect.Viewport.Size.Y / 2), 0.15f, done);
        }
        else
        {
            done?.Invoke();
        }
    }

    public void ScrollUp() => MoveBySlot(-1);

    public void ScrollDown() => MoveBySlot(1);

    /// <summary>Lets the column scroll or not, once the frame in which modules came or went is over.</summary>
    public async Flow Rebuild(bool active)
    {
        await Flow.EndOfFrame(DestroyToken);
        ScrollRect.IsVertical = active;
        Layouts.Current.Rebuild();
    }

    /// <summary>Whether the module lies wholly in sight.</summary>
    public bool IsFullyVisible(UIModule module)
    {
        var tolerance = Vector2.One;
        var view = ScrollRect.Viewport.Rect;
        var shown = module.SceneObject.Rect.TransformBoundsTo(ScrollRect.Viewport);
        return Root.Injections.Contains(module)
            && Vector2.GreaterThanOrEqualAll(shown.Min, view.Min - tolerance)
            && Vector2.LessThanOrEqualAll(shown.Max, view.Max + tolerance);
    }

    protected override void OnEnable()
    {
        ScrollRect.Changed += ShowArrows;
        Refresh();
    }

    protected override void OnDisable() => ScrollRect.Changed -= ShowArrows;

    private void ShowArrows(Vector2 position)
    {
        var overflows = Content.Size.Y > Container.Size.Y;
        ArrowUp.SetActive(overflows && position.Y < 0.99f);
        ArrowDown.SetActive(overflows && position.Y > 0.01f);
    }

    private void MoveBySlot(int direction)
    {
        var slot = MathF.Round(Content.AnchoredPosition.Y / SlotHeight);
        Move((slot + direction) * SlotHeight, 0.35f, done: null);
    }

    // At the ends the content must stop, not spring.
    private void Move(float y, float duration, Action? done)
    {
        var end = Math.Clamp(y, 0, Math.Max(0, Content.Size.Y - ScrollRect.Viewport.Size.Y));
        _movement?.Kill();
        ScrollRect.StopMovement();
        ScrollRect.Limit = ScrollLimit.Clamped;
        _movement = Content.SlideTo(Content.AnchoredPosition with { Y = end }, duration)
            .With(Ease.InOutCubic)
            .OnComplete(() =>
            {
                ScrollRect.Limit = ScrollLimit.Elastic;
                done?.Invoke();
            });
    }
}
