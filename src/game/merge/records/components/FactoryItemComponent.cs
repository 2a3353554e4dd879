using Core.Common;
using Core.Items;
using Core.JsonCore;
using Core.PlayerProfile;
using Game.Merge.Configs;
using Newtonsoft.Json;

namespace Game.Merge.Data;

/// <summary>The item makes others: it is filled, works for a time, and waits until the product is taken.</summary>
[SavedAs("Game.Merge.Data.FactoryItemComponent")]
public sealed class FactoryItemComponent : ProfileRecord, IMergeRecordComponent
{
    [JsonProperty("Ingredients")]
    private readonly List<ItemReference> _ingredients = [];

    [JsonProperty("Result")]
    private ItemReference? _result;

    [JsonProperty("EndTime")]
    private long _endTime;

    [JsonProperty("Recipe")]
    private MergeFactoryRecipeReference? _recipe;

    public IReadOnlyList<ItemReference> Ingredients => _ingredients;

    public ItemReference? Result => _result;

    /// <summary>Unix seconds; 0 while nothing is made.</summary>
    public long EndTime => _endTime;

    public MergeFactoryRecipeReference? Recipe => _recipe;

    public bool IsEmpty => _ingredients.Count == 0;

    /// <summary>Working, or finished and not yet emptied.</summary>
    public bool IsBusy => _endTime > 0;

    public bool IsCrafting => IsBusy && TimeLeft > 0;

    public bool IsFinished => IsBusy && TimeLeft == 0;

    /// <summary>Seconds until the product is ready.</summary>
    public long TimeLeft => Math.Max(0, _endTime - TimeMachine.NowUnixSeconds());

    public void AddIngredient(ItemReference ingredient, MergeFactoryRecipe recipe)
    {
        _ingredients.Add(ingredient);
        _recipe = recipe.Reference;
        SetDirty();
    }

    public void Start(MergeFactoryRecipe recipe)
    {
        _result = recipe.Result;
        _endTime = TimeMachine.NowUnixSeconds() + recipe.Duration;
        _ingredients.Clear();
        SetDirty();
    }

    /// <summary>Keeps the wait from being longer than the work, after the device's clock was ahead and has been set right.</summary>
    public void LimitTimeLeft(long duration)
    {
        if (TimeLeft > duration)
        {
            _endTime = TimeMachine.NowUnixSeconds() + duration;
            SetDirty();
        }
    }

    public void SpeedUp()
    {
        _endTime = TimeMachine.NowUnixSeconds();
        SetDirty();
    }

    public void Clear()
    {
        _ingredients.Clear();
        _result = null;
        _recipe = null;
        _endTime = 0;
        SetDirty();
    }
}
