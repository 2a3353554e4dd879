/*
 * Carries a bubble's view from its making to its return. CreateTooltip makes and shows it, and
 * starts ReturnAfterUse, which follows the model's stages and gives the view back after the last.
 * CloseInTime waits for the player's bubble to run out, and CloseTooltip hides a view and detaches
 * it from the map.
 */
using Core.Common;
using Core.UI;
using Game.Expedition.WorldAttachSystem;
using Game.Location;
using Game.UI;

namespace Game.Expedition.MapTooltips;

/// <summary>Makes the views of bubbles, and takes them away in time.</summary>
public sealed partial class MapTooltipController
{
    private async Flow CreateTooltip(TooltipEntry entry, IPivot pivot, bool ignoreOther)
    {
        var model = entry.Model;
        // While this is set, OpenActiveTooltip turns requests away. A bubble that opens by itself
        // doesn't set it.
        _creatingTooltip |= !ignoreOther;
        try
        {
            model.Pivot = pivot;
            var view = await UIManager.CreateUI<UIComponentWithModel>(model.TemplateKey, model.CancellationToken);
            // The controller may have been disposed during the wait, and then nobody would close
            // the view.
            if (view is null || _disposed)
            {
                UIManager.RemoveUI(view);
                model.Destroy();
                return;
            }

            // What the player has asked for lies above what is there by itself.
            view.Transform.SiblingIndex = entry.Awaiter is null ? int.MaxValue : 0;
            ReturnAfterUse(model, view).SafeForget();
            await view.Initialize(model);
            // Set only after initialising. If that fails, the entry has no view, and the callers
            // drop it.
            entry.UIComponent = view;
            if (view.SceneObject.Get<WorldAttachTarget>() is { } target)
            {
                target.IsClosed = false;
                WorldAttachSystem.AddTarget(target);
            }

            await view.Show();
        }
        catch
        {
            model.Destroy();
            throw;
        }
        finally
        {
            _creatingTooltip = false;
        }
    }

    private async Flow ReturnAfterUse(MapTooltipModel model, UIComponent view)
    {
        try
        {
            // The stages are awaited in their order; the finally returns the view even if one of
            // them throws.
            await model.ShowInitiation;
            await model.ShowCompletion;
            await model.HideInitiation;
            await model.HideCompletion;
        }
        finally
        {
            UIManager.RemoveUI(view);
        }
    }

    private async Flow CloseInTime(TooltipEntry entry)
    {
        await Flow.WaitUntil(() => _activeTooltip != entry
            || (!IsWaitingForPlayer && !UITutorialLocker.LockedInteractionTooltip && TimeMachine.NowUnixMilliseconds() >= entry.Model.CloseAfter));
        // The wait also ends when another bubble has taken this one's place, and that one must
        // stay open.
        if (_activeTooltip == entry)
        {
            await CloseActiveTooltip();
        }
    }

    private async Flow CloseTooltip(TooltipEntry entry)
    {
        // The view may belong to somebody else as soon as it has gone.
        var view = entry.UIComponent;
        // Cleared before the wait, so that a second call for the same entry finds nothing to hide.
        entry.UIComponent = null;
        if (view is not null)
        {
            await view.Hide();
            // The view may have been destroyed while it was hiding.
            if (view.IsAlive() && view.SceneObject.Get<WorldAttachTarget>() is { } target)
            {
                WorldAttachSystem.RemoveTarget(target);
            }
        }
    }
}
