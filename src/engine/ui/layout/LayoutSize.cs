namespace Engine.Ui;

/// <summary>
/// What something asks of its layout in one direction: never less than <paramref name="Min"/>,
/// <paramref name="Preferred"/> when there is room, and its share, by weight, of room that is left. What is null, it
/// leaves to others.
/// </summary>
public readonly record struct LayoutSize(float? Min = null, float? Preferred = null, float? Flexible = null);
