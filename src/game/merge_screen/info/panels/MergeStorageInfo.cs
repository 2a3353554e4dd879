/*
 * Describes a storage item in one of two states, full or empty, each with its own sentence beside
 * a picture of the content. UpdateItem picks the state from the amount left and gives the search
 * button an item only when nothing is left. When a storage-empty event arrives, the button pulses
 * to draw the eye to it.
 */
using Core.Common.Components;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Motion;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Search;

namespace Game.Merge.UI;

/// <summary>What is in a storage; when it is empty, where more comes from.</summary>
public sealed class MergeStorageInfo : ComponentListener, IMergeItemInfo
{
    public const string SEARCH_BUTTON_ANCHOR = "merge_storage_tooltip_search_button";

    private const string Full = "Full";
    private const string Empty = "Empty";
    private const string GlowTrigger = "glow";
    private StateViewContainer _stateView = null!;
    private ItemView _contentItemView = null!;
    private SearchButton _searchButton = null!;
    private Animator _buttonAnimator = null!;

    public MergeItemRecord Item
    {
        set => UpdateItem(value);
    }

    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Storage").States(Full, Empty);
        var line = panel.PictureLine(InfoPanels.RIGHT_ROUND);
        var content = line.SmallItem("Content");
        line.SentenceBeside("Full", "ui.merge.storage.info.full").ShownIn(Full);
        line.SentenceBeside("Empty", "ui.merge.storage.info.empty").ShownIn(Empty);
        var search = panel.RoundPlace("Search");
        RectTransform button = search;
        var animator = search.Add<Animator>();
        animator.State("still", 0.01f, s => s.Scale(button, 1, 1));
        // Runs Pulse once with a value from 0 to 1, then returns to "still", which puts the scale
        // back to 1.
        animator.State(GlowTrigger, 0.9f, s => s.Value(Pulse, 0, 1, Ease.Linear)).On(GlowTrigger).Then("still");
        var view = panel.Add<MergeStorageInfo>();
        view._stateView = panel.Get<StateViewContainer>();
        view._contentItemView = content.Get<ItemView>();
        view._searchButton = SearchButton.Build(search);
        search.Add<Anchor>().SetId(SEARCH_BUTTON_ANCHOR);
        view._buttonAnimator = animator;
        return panel;

        // Three half waves that fade out: time 1/6 gives scale 1.1, time 1/2 gives 0.94, time 5/6
        // gives 1.02, and time 1 ends at 1 without a jump.
        void Pulse(float time) => button.LocalScale = new(1 + (0.12f * MathF.Sin(time * MathF.PI * 3) * (1 - time)));
    }

    public void UpdateItem(MergeItemRecord item)
    {
        var storage = item.GetComponent<StorageItemComponent>()!;
        _contentItemView.Item = storage.ContentItem;
        // Null hides the button, so a storage that still holds something offers no search.
        _searchButton.SetItem(storage.Amount == 0 ? storage.ContentItem : null, SearchSource.STORAGE_TOOLTIP);
        _stateView.State = storage.Amount == 0 ? Empty : Full;
    }

    [EventHandler(MergeEvent.STORAGE_EMPTY)]
    private void OnStorageEmpty() => _buttonAnimator.SetTrigger(GlowTrigger);
}
