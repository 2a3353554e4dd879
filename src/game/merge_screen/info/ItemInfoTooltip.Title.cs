using Core.Items;
using Core.Localization;
using Engine.Text;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>The title: an item's name, and what belongs to it.</summary>
public sealed partial class ItemInfoTooltip : ILocalizable
{
    private readonly List<LocalizationText> _titleLocalizeKeys = [];
    private Label _title = null!;

    [Inject(Optional = true)]
    private ILocalizationManager? LocalizationManager { get; set; }

    public void Localize() => _title.Text = string.Concat(
        _titleLocalizeKeys.Select(text => LocalizationManager?.Localize(text.Key, text.Parameters) + " "));

    private void ShowTitle(Item data, MergeItemRecord item)
    {
        if (IsTrashed(item))
        {
            SetTitle("ui.merge.item.info.removed");
            return;
        }

        // Who reads of a level tries to merge it, so what can't get any further has none.
        SetTitle(data.Name, _chain is { IsDummy: false, Stages.Count: > 1 } ? _chain.GetIndex(data.Reference) + 1 : 0);
        if (item.GetComponent<StorageItemComponent>()?.Amount == 0)
        {
            AddTitleValue("ui.merge.item.info.empty");
        }
    }

    /// <param name="key">None empties the title.</param>
    /// <param name="level">Shown if it is above 0.</param>
    private void SetTitle(string? key, int level = 0)
    {
        _titleLocalizeKeys.Clear();
        if (key is not null)
        {
            _titleLocalizeKeys.Add(key);
        }

        if (level > 0)
        {
            _titleLocalizeKeys.Add(new LocalizationText("ui.merge.item.tooltip.info.level", level));
        }

        Localize();
    }

    // Without a panel below it, it stands in the middle.
    private void AddTitleValue(string key)
    {
        _titleLocalizeKeys.Add(key);
        Localize();
    }
}
