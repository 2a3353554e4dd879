using System.Numerics;
using Core.UI;
using Core.UI.Components;
using Engine.Motion;
using Engine.Ui;

namespace Game.UI.Alert;

/// <summary>A text that drops in from above, can be read, and falls away.</summary>
public sealed partial class Alert : UIComponent<AlertModel>
{
    // Right below the counters, where windows have their titles and not what the player has just pressed.
    private static readonly Vector3 s_place = new(0, 520, 0);
    private static readonly Vector3 s_above = new(0, 900, 0);
    private static readonly Vector3 s_below = new(0, 360, 0);

    private LocalizationModule _locale = null!;
    private CanvasGroup _paper = null!;

    protected override Flow Initialize()
    {
        _locale.UpdateKey(Model.Text);
        _paper.Transform.LocalPosition = s_above;
        _paper.Alpha = 0;
        return Flow.Completed;
    }

    protected override Flow ShowCompletion()
    {
        ShowContent(Model.CancellationToken).SafeForget();
        return Flow.Completed;
    }

    private async Flow ShowContent(CancellationToken token)
    {
        await Move(s_place, alpha: 1, seconds: 2, Ease.OutBack, token);
        await Move(s_below, alpha: 0, seconds: 1, Ease.InBack, token);
        Hide().SafeForget();
    }

    private Flow Move(Vector3 place, float alpha, float seconds, Ease ease, CancellationToken token) => new Sequence()
        .Append(_paper.Transform.MoveLocalTo(place, seconds).With(ease))
        .Join(_paper.FadeTo(alpha, seconds))
        .ToFlow(token, TweenCancelBehaviour.KillAndCancelAwait);
}
