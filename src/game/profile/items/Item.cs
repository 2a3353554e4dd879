using Core.Common.Addressable;
using Core.Localization;
using Engine.Assets;
using Engine.Drawing;

namespace Core.Items;

/// <summary>Something that a player can own: a currency, a thing on the board, a booster.</summary>
public class Item : AddressableConfigAsset<ItemReference>
{
    [Needed]
    [LocalizationKey]
    private readonly string _name = "";
    [Needed]
    private readonly Picture? _sprite;

    /// <summary>The localization key of the name.</summary>
    public string Name => _name;

    public Picture? Sprite => _sprite;
}
