namespace Game.Search;

/// <summary>Finds things for the player, in the current location. How, its strategies know.</summary>
public sealed class SearchService
{
    private readonly Dictionary<Type, ISearchStrategy> _strategies = [];

    /// <summary>Adds the one strategy of its class.</summary>
    public void Register(ISearchStrategy strategy) => _strategies.Add(strategy.GetType(), strategy);

    public T? GetStrategy<T>()
        where T : class, ISearchStrategy => _strategies.GetValueOrDefault(typeof(T)) as T;

    public bool Search<T>(ISearchModel model, ISearchContext? context = null)
        where T : class, ISearchStrategy => GetStrategy<T>() is { } strategy && Search(strategy, model, context);

    public bool Search(ISearchStrategyProvider provider, ISearchModel model) =>
        provider.SearchStrategy is { } wanted
        && _strategies.TryGetValue(wanted.GetType(), out var strategy)
        && Search(strategy, model);

    /// <summary>Whether the strategy found something and showed it.</summary>
    public bool Search(ISearchStrategy strategy, ISearchModel model, ISearchContext? context = null)
    {
        if (strategy.Initialize(this, model, context))
        {
            return strategy.Search();
        }

        Log.Error($"[Search] Strategy {strategy.GetType()} cannot work with model {model.GetType()}");
        return false;
    }
}
