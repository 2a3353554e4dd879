namespace Game.Merge;

/// <summary>Marks what a board item has beyond its kind. An item carries at most one component of each class.</summary>
public interface IMergeRecordComponent;
