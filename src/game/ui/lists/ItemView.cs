using Core.Items;
using Engine.Assets;
using Engine.Ui;

namespace Core.UI.Components;

/// <summary>Shows an item: its picture and, if there is room for it, its name.</summary>
public class ItemView : Component
{
    private ItemReference? _itemReference;
    private Item? _item;
    private string? _stateId;

    public Image? Icon { get; set; }

    public LocalizationModule? Name { get; set; }

    /// <summary>Shown until another item is set.</summary>
    public ItemReference? DefaultItem { get; set; }

    /// <summary>None shows nothing.</summary>
    public ItemReference? Item
    {
        get => _itemReference;
        set => SetItem(value).SafeForget();
    }

    /// <summary>The state in which an item with several looks is shown; none for its usual one.</summary>
    public string? StateId
    {
        get => _stateId;
        set
        {
            if (_stateId != value)
            {
                _stateId = value;
                ShowSprite();
            }
        }
    }

    protected override void OnCreate()
    {
        ShowSprite();
        if (_itemReference is null && DefaultItem is { IsKeyValid: true })
        {
            Item = DefaultItem;
        }
    }

    private async Flow SetItem(ItemReference? reference)
    {
        if (reference == _itemReference)
        {
            return;
        }

        _itemReference = reference;
        _item = null;
        ShowSprite();
        var item = reference is null ? null : await AssetStore.Current.Load<Item>(reference);
        if (item is null || reference != _itemReference || IsDestroyed)
        {
            return;
        }

        _item = item;
        ShowSprite();
        Name?.UpdateKey(item.Name);
    }

    private void ShowSprite()
    {
        if (Icon is not null)
        {
            var state = string.IsNullOrEmpty(_stateId) ? null : (_item as VolatileItem)?.GetStateSprite(_stateId);
            Icon.Picture = state ?? _item?.Sprite;
            Icon.IsEnabled = _item is not null;
        }
    }
}
