/*
 * Plays an endless tapping motion at a given position; Show begins with Hide, so a new call starts
 * over from a clean scale.
 */
using System.Numerics;
using Engine.Motion;

namespace Game.Merge.UI;

/// <summary>A finger that taps on something three times, pauses, and does so again.</summary>
public sealed class TapHint : Component
{
    private const int Clicks = 3;
    private const float Press = 0.16f;
    private const float Pause = 0.9f;

    private Tween? _tapping;

    public void Show(Vector3 position)
    {
        Hide();
        Transform.Position = position;
        SceneObject.SetActive(true);
        var taps = new Sequence();
        for (var i = 0; i < Clicks; i++)
        {
            taps.Append(Transform.ScaleTo(0.86f, Press).With(Ease.OutQuad)).Append(Transform.ScaleTo(1, Press).With(Ease.OutQuad));
        }

        // One round takes 3 * 2 * 0.16 + 0.9 = 1.86 seconds, and -1 repeats it until Hide kills
        // it.
        _tapping = taps.Wait(Pause).Repeat(-1).LiveWith(this);
    }

    public void Hide()
    {
        _tapping?.Kill();
        // A tween killed in the middle of a tap leaves the scale somewhere between 0.86 and 1.
        Transform.LocalScale = Vector3.One;
        SceneObject.SetActive(false);
    }
}
