namespace Game.Expedition.Sorting;

/// <summary>Two targets of which one lies before the other since the last sort.</summary>
public readonly record struct SortChange(SortingTarget Target, SortingTarget Other);
