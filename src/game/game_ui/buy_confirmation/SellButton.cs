/*
 * Puts the price of a pack on a button and hides the button when there is none to show. Build
 * creates the parts once, and Setup, also reached through SellPrice, may change the price as often
 * as needed.
 */
using Core.Items;
using Core.Localization;
using Core.UI.Components;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

/// <summary>A button with a price on it. Without a price there is no button.</summary>
public sealed class SellButton : Component
{
    private ConsumablePack? _pack;
    private ItemView _icon = null!;
    private Label _price = null!;

    public IPack? SellPrice
    {
        get => _pack;
        set => Setup(value);
    }

    public static SellButton Build(Ui place, Action onClick, float width, float height, LocalizationText caption = default)
    {
        var (icon, price) = place.PriceButton(onClick, width, height, caption);
        var view = place.Add<SellButton>();
        view._icon = icon.Item().Get<ItemView>();
        view._price = price;
        return view;
    }

    public void Setup(IPack? pack)
    {
        // Any other kind of IPack becomes null here, so it hides the button just as null does, and
        // SellPrice then returns null.
        _pack = pack as ConsumablePack;
        SetActive(_pack is not null);
        if (_pack is not null)
        {
            _icon.Item = _pack.Reference;
            _price.Text = $"{_pack.Amount}";
        }
    }

    public void SetActive(bool state) => SceneObject.SetActive(state);
}
