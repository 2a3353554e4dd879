using Core.Common.Addressable;
using Core.Localization;
using Engine.Drawing;

namespace Core.Items;

/// <summary>Something that a player can own: a currency, a thing on the board, a booster.</summary>
public class Item : AddressableConfigAsset<ItemReference>
{
    [LocalizationKey]
    private readonly string _name = "";
    private readonly Picture? _sprite;

    /// <summary>The localization key of the name.</summary>
    public string Name => _name;

    public Picture? Sprite => _sprite;
}
