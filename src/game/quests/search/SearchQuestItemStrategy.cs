namespace Game.Search.Strategy;

/// <summary>Leads the player to an item that a quest needs, wherever it can be got.</summary>
public abstract class SearchQuestItemStrategy : SearchStrategy<ItemReferenceSearchModel>;
