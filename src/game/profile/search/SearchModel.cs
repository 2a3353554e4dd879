namespace Game.Search;

/// <summary>What is searched for. Features add it to a model of their own.</summary>
public interface ISearchModel
{
    /// <summary>Where on the screen the search began.</summary>
    Transform? Source { get; }
}

public class SearchModel : ISearchModel
{
    public Transform? Source { get; set; }
}
