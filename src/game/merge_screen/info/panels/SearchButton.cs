/*
 * A round button that leads from an item to its place on the map. The owner calls Build once and
 * SetItem whenever the item changes; SetItem hides the button or chooses between its enabled and
 * its faded look. A click acts on what SetItem stored last.
 */
using Core.Items;
using Core.UI.StateView;
using Engine.Ui;
using Game.Look;
using Game.Merge.Events;
using Game.Search;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>Shows the player where on the map an item comes from. If nowhere, it says so.</summary>
public sealed class SearchButton : Component
{
    private const string Enabled = "Enabled";
    private const string Disabled = "Disabled";

    private ItemReference? _item;
    private string _source = "";
    private StateViewContainer _states = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public static SearchButton Build(Ui place)
    {
        // Disabled only fades the button. It still takes clicks, so that OnClick can explain why
        // there is nothing to find.
        place.States(Enabled, Disabled).When(Disabled, look => look.Alpha(0.5f)).Otherwise(look => look.Alpha(1));
        var button = place.Add<SearchButton>();
        button._states = place.Get<StateViewContainer>();
        place.RoundButton(Paint.Blue, "ui/icon_search", button.OnClick, InfoPanels.BUTTON);
        return button;
    }

    /// <summary>Without an item there is no button.</summary>
    /// <param name="item">What is searched for.</param>
    /// <param name="source">From which panel.</param>
    public void SetItem(ItemReference? item, string source)
    {
        _item = item;
        _source = source;
        SceneObject.SetActive(item is not null);
        if (item is not null)
        {
            // The map is asked here and not on the click, so a change on the map shows only after
            // the next SetItem.
            _states.State = SearchService.HasItemOnMap(item) ? Enabled : Disabled;
        }
    }

    private void OnClick()
    {
        // True means that a tutorial has locked the interface, and the click is dropped.
        if (UITutorialLocker.Check())
        {
            return;
        }

        if (_states.State == Enabled)
        {
            // The tracker is optional; without one the search still runs.
            SearchTracker?.TrackSearch(_item!, _source);
            SearchService.ShowItemOnMap(_item!);
        }
        else
        {
            Dispatcher.Dispatch(new MergeScreenHintEvent(MergeScreenHintEvent.SHOW, "ui.merge.item.search.not_available"));
        }
    }
}
