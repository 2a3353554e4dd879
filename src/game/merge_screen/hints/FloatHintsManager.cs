using System.Numerics;
using Core.Common;
using Core.Common.Components;
using Core.UI.Utils;
using Game.HardHints;
using Game.Merge.UI;
using Game.UI.Notifications;

namespace Game.Common;

/// <summary>Shows short texts that rise and fade, as many at once as are asked for.</summary>
public sealed class FloatHintsManager : Component
{
    private readonly Pool _pool = new();

    // What is being shown at which place.
    private readonly HashSet<(Transform Target, string Message)> _targets = [];

    [Inject]
    private IHardHintsManager HardHintsManager { get; set; } = null!;

    /// <summary>Shows the text in the middle. Ends when it is gone.</summary>
    public Flow Show(string message, CancellationToken token = default) => ShowAt(message, Transform.Position, token);

    public async Flow ShowAt(string message, Vector3 position, CancellationToken token = default)
    {
        var hint = await _pool.Spawn(FloatHintText.Address, Transform, token);
        if (hint is null)
        {
            token.ThrowIfCancellationRequested();
            throw new InvalidOperationException($"Pool spawn: {FloatHintText.Address}");
        }

        try
        {
            ContainerContext.Instance.InjectSceneObject(hint);
            hint.Transform.Position = position;

            // A lesson's bubble may lie just where the player is told why something can't be done.
            using var lifted = HardHintsManager.IsShowing
                ? CanvasHighlightUtil.CreateHighlight(hint, order: Notification.Order, isTouchable: false)
                : null;
            var text = hint.Get<FloatHintText>()!;
            text.StaysInside = true;
            await text.Show(message).AttachToken(token);
        }
        finally
        {
            _pool.Despawn(hint);
        }
    }

    /// <summary>Shows the text over a target, unless it is there already.</summary>
    public async Flow ShowWithLinking(string message, Transform target, CancellationToken token = default)
    {
        if (!_targets.Add((target, message)))
        {
            return;
        }

        try
        {
            await ShowAt(message, target.ToWorldPoint(new Vector3(0, ((RectTransform)target).Rect.Max.Y, 0)), token);
        }
        finally
        {
            _targets.Remove((target, message));
        }
    }

    protected override void OnDestroy() => _pool.Destroy();
}
