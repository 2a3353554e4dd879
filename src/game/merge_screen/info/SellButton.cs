/*
 * Shows a consumable pack as an icon and an amount on a gold button. Assigning SellPrice runs
 * Setup, which refreshes both or, without a usable pack, switches the whole object off.
 */
using Core.Items;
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

    public static SellButton Build(Ui place, Action onClick, float width, float height)
    {
        place.GoldButton(default, onClick, width, height);
        // At 132 by 64 the icon ends at 35.6 + 19.8, about 55.5, where the price begins: 0.42 *
        // 132 = 55.4.
        var icon = place.Child("Icon").Anchor(0.27f, 0.53f).Size(height * 0.62f, height * 0.62f).Item();
        var price = place.Child("Price").Fill(left: width * 0.42f, right: height * 0.2f, bottom: height * 0.08f)
            .Number(height * 0.38f, Inks.ProgressRim);
        var view = place.Add<SellButton>();
        view._icon = icon.Get<ItemView>();
        view._price = price.Get<Label>();
        return view;
    }

    public void Setup(IPack? pack)
    {
        // Another kind of pack becomes null here and hides the button just as a missing one does;
        // an amount of 0 still shows.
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
