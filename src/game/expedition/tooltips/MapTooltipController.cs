using Core.Audio;
using Core.UI;
using Game.Audio;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips.UI;
using Game.Expedition.UI;
using Game.Expedition.WorldAttachSystem;
using Game.Location;
using Game.UI;

namespace Game.Expedition.MapTooltips;

/// <summary>
/// Opens bubbles over objects of the map: one that the player has asked for, which goes by itself after a while, and any
/// number of permanent ones, at most one for each object.
/// </summary>
public sealed partial class MapTooltipController : IEventListener, IDisposable
{
    private readonly Dictionary<IMapTooltipTarget, TooltipEntry> _permanentTooltips = [];
    private TooltipEntry? _activeTooltip;
    private bool _creatingTooltip;
    private bool _disposed;

    // Where a search has led the player. The bubble there waits for them.
    private IMapTooltipTarget? _sought;

    /// <summary>Whose bubble the player has asked for.</summary>
    public IMapTooltipTarget? ActiveTarget => _activeTooltip?.Entity;

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    [Inject]
    private IUIManager UIManager { get; set; } = null!;

    [Inject]
    private IWorldAttachSystem WorldAttachSystem { get; set; } = null!;

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    private bool IsWaitingForPlayer => _sought is not null && IsTooltipOpened(_sought);

    /// <param name="model">What to show.</param>
    /// <param name="pivot">The point that it stands over.</param>
    /// <param name="target">Whose bubble it is.</param>
    /// <param name="isPermanent">Whether it stays until somebody removes it.</param>
    /// <param name="ignoreOther">
    /// Whether it opens by itself: then others may be asked for while it is being made, and it takes no tap that was meant for them.
    /// </param>
    public void OpenTooltip<T>(
        T model, IPivot pivot, IMapTooltipTarget target, bool isPermanent = false, bool ignoreOther = false)
        where T : MapTooltipModel
    {
        if (isPermanent)
        {
            OpenPermanentTooltip(model, pivot, target).SafeForget();
        }
        else
        {
            OpenActiveTooltip(model, pivot, target, ignoreOther).SafeForget();
        }
    }

    /// <summary>The target's permanent bubble: the one that it has, or else one for this model.</summary>
    public async Flow<IMapTooltip?> OpenPermanentTooltip<T>(T model, IPivot pivot, IMapTooltipTarget target)
        where T : MapTooltipModel
    {
        while (_permanentTooltips.TryGetValue(target, out var present))
        {
            var tooltip = await present.Awaiter!.Flow;
            if (!present.Unwanted)
            {
                model.Destroy();
                return tooltip;
            }
        }

        var entry = new TooltipEntry(model, target) { Awaiter = new(), Busy = true };
        _permanentTooltips.Add(target, entry);
        try
        {
            await CreateTooltip(entry, pivot, ignoreOther: true);
        }
        finally
        {
            entry.Busy = false;
            if (entry.Unwanted || entry.UIComponent is null)
            {
                _permanentTooltips.Remove(target);
            }

            entry.Dispose();
        }

        var created = entry.MapTooltip;
        if (entry.Unwanted)
        {
            await CloseTooltip(entry);
        }

        return created;
    }

    /// <summary>Closes the target's bubble, whatever kind it is.</summary>
    public async Flow RemoveTooltip(IMapTooltipTarget target)
    {
        if (IsTooltipOpened(target))
        {
            await CloseActiveTooltip();
        }
        else
        {
            await RemovePermanentTooltip(target);
        }
    }

    /// <summary>Gives the view that was closed. One that is still being made closes as soon as it is there.</summary>
    public async Flow<IMapTooltip?> RemovePermanentTooltip(IMapTooltipTarget? target)
    {
        if (target is null || !_permanentTooltips.TryGetValue(target, out var entry))
        {
            return null;
        }

        if (entry.Busy)
        {
            entry.Unwanted = true;
            return null;
        }

        _permanentTooltips.Remove(target);
        var tooltip = entry.MapTooltip;
        await CloseTooltip(entry);
        return tooltip;
    }

    public async Flow CloseActiveTooltip()
    {
        var entry = _activeTooltip;
        _activeTooltip = null;
        if (entry is not null)
        {
            await CloseTooltip(entry);
        }
    }

    public void CloseActiveTooltip(IMapTooltipTarget target)
    {
        if (IsTooltipOpened(target))
        {
            CloseActiveTooltip().SafeForget();
        }
    }

    /// <summary>One that is still being made, but unwanted already, doesn't count.</summary>
    public bool HasPermanentTooltip(IMapTooltipTarget target) => FindPermanentTooltip(target) is not null;

    /// <summary>Whether the bubble that the player has asked for belongs to the target.</summary>
    public bool IsTooltipOpened(IMapTooltipTarget target) => ReferenceEquals(_activeTooltip?.Entity, target);

    public MapTooltipModel? GetActiveTooltip(IMapTooltipTarget target) =>
        IsTooltipOpened(target) ? _activeTooltip!.Model : FindPermanentTooltip(target)?.Model;

    /// <summary>Where a hand taps the target's bubble, if there is one.</summary>
    public IPivot? FindPlaceToTap(IMapTooltipTarget target) =>
        (IsTooltipOpened(target) ? _activeTooltip : FindPermanentTooltip(target))?.UIComponent?.SceneObject.Get<BubblePlace>() is { } bubble
            ? new Pivot(PivotType.Hint, bubble.Paper)
            : null;

    /// <summary>Lets the target's bubble stay for a while longer.</summary>
    public void ResetTooltip(IMapTooltipTarget target)
    {
        if (IsTooltipOpened(target))
        {
            _activeTooltip!.Model.ResetTimer();
            _activeTooltip.MapTooltip?.Reveal();
        }
    }

    public void Dispose()
    {
        _disposed = true;
        _activeTooltip?.Dispose();
        _activeTooltip = null;
        foreach (var entry in _permanentTooltips.Values.ToArray())
        {
            entry.Dispose();
        }

        _permanentTooltips.Clear();
    }

    private TooltipEntry? FindPermanentTooltip(IMapTooltipTarget target) =>
        _permanentTooltips.GetValueOrDefault(target) is { Unwanted: false } entry ? entry : null;

    private async Flow OpenActiveTooltip(MapTooltipModel model, IPivot pivot, IMapTooltipTarget target, bool ignoreOther)
    {
        (model.IsUnasked, model.IsCalledFor) = (ignoreOther, !ignoreOther);
        if (_creatingTooltip || HasPermanentTooltip(target) || IsShownAlready(model, target) || (ignoreOther && IsWaitingForPlayer))
        {
            model.Destroy();
            return;
        }

        CloseActiveTooltip().SafeForget();
        AudioManager?.PlaySound(SoundConfig.MergeItemClick);
        var entry = _activeTooltip = new TooltipEntry(model, target);
        try
        {
            await CreateTooltip(entry, pivot, ignoreOther);
        }
        finally
        {
            if (entry.UIComponent is null && _activeTooltip == entry)
            {
                _activeTooltip = null;
            }
        }

        if (_activeTooltip == entry)
        {
            MoveIntoSight(entry);
            CloseInTime(entry).SafeForget();
        }
        else
        {
            await CloseTooltip(entry);
        }
    }

    private bool IsShownAlready(MapTooltipModel model, IMapTooltipTarget target)
    {
        if (!IsTooltipOpened(target))
        {
            return false;
        }

        _activeTooltip!.Model.IsUnasked &= model.IsUnasked;
        if (_activeTooltip.MapTooltip is not { } tooltip)
        {
            return true;
        }

        if (_activeTooltip.Model.GetType() != model.GetType())
        {
            return false;
        }

        tooltip.Reveal();
        return true;
    }

    [EventHandler(TapEvent.SEARCH)]
    private void OnSearch(IEntity entity) => _sought = entity;

    [EventHandler(TapEvent.ENTITY)]
    private void OnTap(IEntity entity)
    {
        if (!IsTooltipOpened(entity))
        {
            _sought = null;
        }
    }

    [EventHandler(TapEvent.WORLD)]
    private void OnWorldTap()
    {
        if (!UITutorialLocker.LockedInteractionTooltip)
        {
            _sought = null;
            if (_activeTooltip is { Model.IsCalledFor: true } called)
            {
                called.MapTooltip?.Fade();
            }
        }
    }

    [EventHandler(EntityEvent.DESTROYED)]
    private void OnEntityDestroyed(IEntity entity)
    {
        _sought = ReferenceEquals(_sought, entity) ? null : _sought;
        RemovePermanentTooltip(entity).SafeForget();
    }
}
