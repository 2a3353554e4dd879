using Core.Items;
using Core.UI.Components;
using Game.Merge.Configs;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>
/// The panel below the board: what the selected item is, and what can be done with it. What depends on the kind of the
/// item is a panel of its own in it.
/// </summary>
public sealed partial class ItemInfoTooltip : Component
{
    private MergeItemRecord? _item;
    private Item? _itemData;
    private MergeChainConfig? _chain;
    private SceneObject? _content;

    // What the shown item carried when its panel was made.
    private readonly List<Type> _components = [];
    private CancellationTokenSource? _cancellationTokenSource;
    private SceneObject _header = null!;
    private ItemView _icon = null!;
    // Stands in the place of the icon where a cell waits for the player's level.
    private MergeRestrictedCellView _restrictedCellView = null!;
    private MergeStorageCounterView _storageCounterView = null!;
    private SceneObject _infoButton = null!;
    private Transform _infoContainer = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    /// <summary>None empties the panel.</summary>
    public void SetItem(MergeItemRecord? item)
    {
        if (item is null ? _item is null : IsLikeCurrent(item))
        {
            ShowAnew(item);
            return;
        }

        ClearContent();
        _item = item;
        _header.SetActive(item is not null);
        _infoButton.SetActive(item is not null);
        if (item is null)
        {
            ShowPanel(InfoPanels.BuildEmpty());
            return;
        }

        _components.AddRange(item.Components.Select(component => component.GetType()));
        if (item.IsRestricted())
        {
            ShowRestricted(item);
        }
        else
        {
            _cancellationTokenSource = new CancellationTokenSource();
            LoadItem(item, _cancellationTokenSource.Token).SafeForget();
        }
    }

    /// <summary>The item has changed; if it is the shown one, it is shown anew.</summary>
    public void UpdateItem(MergeItemRecord item)
    {
        if (item == _item)
        {
            SetItem(item);
        }
    }

    protected override void OnDestroy()
    {
        LocalizationManager?.RemoveLocalizable(this);
        CancelAndDispose(ref _cancellationTokenSource);
    }

    [Inject]
    private void Initialize()
    {
        LocalizationManager?.AddLocalizable(this);
        ClearContent();
        _header.SetActive(false);
        _infoButton.SetActive(false);
        ShowPanel(InfoPanels.BuildEmpty());
    }

    private static bool IsTrashed(MergeItemRecord item) => item.Id < 0;

    /// <summary>Whether the shown panel fits the item too. One that has just been thrown away looks like no other.</summary>
    private bool IsLikeCurrent(MergeItemRecord item) =>
        _item is { } current
        && !IsTrashed(current)
        && !IsTrashed(item)
        && item.Reference.Equals(current.Reference)
        && item.Components.Select(component => component.GetType()).SequenceEqual(_components);

    private void ShowAnew(MergeItemRecord? item)
    {
        _item = item;
        if (item is not null)
        {
            _content?.Get<IMergeItemInfo>()?.UpdateItem(item);
            ShowAmount(item);
            ShowPadlock(item);
            if (_itemData is not null)
            {
                ShowTitle(_itemData, item);
            }
        }
    }
}
