using System.Diagnostics.CodeAnalysis;
using Core.Common;
using Core.UI;

namespace Game.Expedition.Advisor;

/// <summary>Shows the player where to go, with one pointer for each owner at a time.</summary>
public sealed class AdvisorController : UIController<AdvisorModel>
{
    private readonly Dictionary<object, AdvisorModel> _cache = [];

    /// <summary>Whether a lesson, or the player's own search, points at something.</summary>
    public bool IsMoreThanAdviceShown
    {
        get
        {
            foreach (var model in _cache.Values)
            {
                if (!model.GivesWay)
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <summary>Shows a pointer, unless its owner has one already. A lesson's takes the place of one that goes by itself.</summary>
    public void ShowMarker<T>(T model)
        where T : AdvisorModel
    {
        if (model.Hard && _cache.GetValueOrDefault(model.Key) is { Hard: false } passing)
        {
            HideMarker(passing);
        }

        ShowUntilHidden(model).SafeForget();
    }

    /// <summary>
    /// Shows a pointer until the result is disposed. It takes the place of whatever else points at the same: who is kept from
    /// all else has to see it.
    /// </summary>
    public IDisposable HoldMarker<T>(T model)
        where T : AdvisorModel
    {
        HideMarker(_cache.GetValueOrDefault(model.Key));
        ShowMarker(model);
        return new Disposable(() => HideMarker(model));
    }

    /// <summary>Sends a pointer away. Its owner can have another one at once.</summary>
    public void HideMarker<T>(T? model)
        where T : AdvisorModel
    {
        if (model is not null && _cache.TryGetValue(model.Key, out var shown) && ReferenceEquals(shown, model))
        {
            _cache.Remove(model.Key);
            if (Get<UIComponent>(model) is { } view)
            {
                view.Hide().SafeForget();
            }
            else
            {
                // It is still being made.
                model.Destroy();
            }
        }
    }

    public bool TryGetActiveMarker<T>(object key, [NotNullWhen(true)] out T? marker)
        where T : AdvisorModel
    {
        marker = (T?)_cache.GetValueOrDefault(key);
        return marker is not null;
    }

    protected override void ClearInternal()
    {
        base.ClearInternal();
        _cache.Clear();
    }

    private async Flow ShowUntilHidden<T>(T model)
        where T : AdvisorModel
    {
        if (IsActive(model) || !_cache.TryAdd(model.Key, model))
        {
            return;
        }

        try
        {
            await Show(model).HideCompletion;
        }
        finally
        {
            if (_cache.GetValueOrDefault(model.Key) == model)
            {
                _cache.Remove(model.Key);
            }
        }
    }
}
