using Core.Common.Animations;
using Core.UI.Components;
using Engine.Motion;

namespace Game.Merge.UI;

/// <summary>A short text that rises and fades.</summary>
public sealed partial class FloatHintText : Component
{
    private const string ShowTrigger = "show";
    private const string End = "floatHintEnd";
    [Awaits(End)]
    private AnimatorAsyncProxy _animatorProxy = null!;
    private LocalizationModule _text = null!;

    /// <summary>Ends when the text is gone.</summary>
    public Flow Show(string key)
    {
        _text.UpdateKey(key);
        return _animatorProxy.SetTrigger(ShowTrigger, End, DestroyToken);
    }
}
