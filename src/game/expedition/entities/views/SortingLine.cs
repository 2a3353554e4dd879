using System.Numerics;

namespace Game.Expedition.Entities.Views;

/// <summary>The line along which a thing stands: whoever is below it on the screen is in front.</summary>
public readonly record struct SortingLine(Vector2 Left, Vector2 Right)
{
    /// <summary>The same line, if both ends were counted from this place.</summary>
    public SortingLine From(Vector2 place) => new(place + Left, place + Right);
}
