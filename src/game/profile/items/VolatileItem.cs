/*
 * Looks up an item's picture by the name of its state, in a list of ItemStateSpriteData entries.
 */
using Engine.Drawing;

namespace Core.Items;

/// <summary>An item that looks different in each of its states.</summary>
public sealed class VolatileItem : Item
{
    private readonly List<ItemStateSpriteData> _stateSprites = [];

    /// <summary>
    /// The first exact match wins; null when none matches or the match has no picture.
    /// </summary>
    public Picture? GetStateSprite(string stateID) => _stateSprites.Find(state => state.StateID == stateID)?.Sprite;
}

public sealed class ItemStateSpriteData
{
    private readonly string _stateId = "";
    private readonly Picture? _sprite;

    public string StateID => _stateId;

    public Picture? Sprite => _sprite;
}
