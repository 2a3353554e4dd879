/*
 * Keeps what a search needs between the two steps of SearchService.Search: Initialize stores it,
 * and the subclass's Search runs only after Initialize has answered true.
 */
namespace Game.Search;

/// <summary>A strategy for one class of models.</summary>
public abstract class SearchStrategy<T> : ISearchStrategy
    where T : class, ISearchModel
{
    protected T Model { get; private set; } = null!;

    protected SearchService SearchService { get; private set; } = null!;

    protected ISearchContext? SearchContext { get; private set; }

    public virtual bool Initialize(SearchService searchService, ISearchModel model, ISearchContext? context)
    {
        // Set even when the model is refused; Model and SearchContext then keep their earlier
        // values.
        SearchService = searchService;
        if (model is not T fitting)
        {
            return false;
        }

        Model = fitting;
        SearchContext = context;
        return true;
    }

    public abstract bool Search();
}
