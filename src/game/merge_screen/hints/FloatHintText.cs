using Core.Common.Animations;
using Core.UI.Components;
using Engine.Motion;

namespace Game.Merge.UI;

/// <summary>A short text that rises and fades.</summary>
public sealed partial class FloatHintText : Component, IBeforeDraw
{
    private const string ShowTrigger = "show";
    private const string End = "floatHintEnd";
    [Awaits(End)]
    private AnimatorAsyncProxy _animatorProxy = null!;
    private LocalizationModule _text = null!;
    private RectTransform _paper = null!;

    /// <summary>Whether it keeps within the left and the right edge of the element that it lies in.</summary>
    public bool StaysInside { get; set; }

    /// <summary>Ends when the text is gone.</summary>
    public Flow Show(string key)
    {
        _text.UpdateKey(key);
        return _animatorProxy.SetTrigger(ShowTrigger, End, DestroyToken);
    }

    void IBeforeDraw.BeforeDraw()
    {
        if (StaysInside && Transform.Parent is RectTransform { Rect: var room })
        {
            var free = Math.Max(0, room.Size.X - _paper.Size.X) / 2;
            var x = Math.Clamp(Transform.LocalPosition.X, room.Center.X - free, room.Center.X + free);
            Transform.LocalPosition = Transform.LocalPosition with { X = x };
        }
    }
}
