/*
 * Checks that SearchService finds a strategy by its class, hands it the model and returns its
 * answer. NameStrategy accepts one name, "known", so the result shows whether the model has
 * arrived.
 */
using Game.Search;

public sealed class SearchTests : GameFixture
{
    private readonly SearchService _service = new();

    [Fact]
    public void The_registered_strategy_of_the_wanted_class_searches()
    {
        var strategy = new NameStrategy();
        _service.Register(strategy);

        Assert.True(_service.Search<NameStrategy>(new NameModel { Name = "known" }));
        // Here the class comes from the strategy that the button provides, which was not
        // registered itself.
        Assert.True(_service.Search(new Button { SearchStrategy = new NameStrategy() }, new NameModel { Name = "known" }));
        Assert.False(_service.Search<NameStrategy>(new NameModel { Name = "unknown" }));
        Assert.Same(strategy, _service.GetStrategy<NameStrategy>());
        // A class can be registered once; a second instance is refused with an exception.
        Assert.Throws<ArgumentException>(() => _service.Register(new NameStrategy()));
    }

    [Fact]
    public void A_missing_strategy_finds_nothing_and_a_wrong_model_is_reported()
    {
        // Without a strategy the answer is false and no error is logged, unlike with a model of
        // the wrong class below.
        Assert.False(_service.Search<NameStrategy>(new NameModel()));
        Assert.Empty(Errors);

        _service.Register(new NameStrategy());
        Assert.False(_service.Search<NameStrategy>(new SearchModel()));
        Assert.EndsWith("cannot work with model Game.Search.SearchModel", Assert.Single(Errors));
    }

    private sealed class NameModel : SearchModel
    {
        public string Name { get; init; } = "";
    }

    private sealed class NameStrategy : SearchStrategy<NameModel>
    {
        public override bool Search() => Model.Name == "known";
    }

    private sealed class Button : ISearchStrategyProvider
    {
        public ISearchStrategy? SearchStrategy { get; init; }
    }
}
