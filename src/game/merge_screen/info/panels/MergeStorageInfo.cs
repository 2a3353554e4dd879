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
    private const string Full = "Full";
    private const string Empty = "Empty";
    private const string GlowTrigger = "glow";

    public MergeItemRecord Item
    {
        set => UpdateItem(value);
    }

    private StateViewContainer StateView { get; init; } = null!;

    private ItemView ContentItemView { get; init; } = null!;

    private SearchButton SearchButton { get; init; } = null!;

    private Animator ButtonAnimator { get; init; } = null!;

    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Storage").States(Full, Empty);
        var line = panel.PictureLine();
        var content = line.SmallItem("Content");
        line.SentenceBeside("Full", "ui.merge.storage.info.full").ShownIn(Full);
        line.SentenceBeside("Empty", "ui.merge.storage.info.empty").ShownIn(Empty);
        var search = panel.RoundPlace("Search");
        RectTransform button = search;
        var animator = search.Add<Animator>();
        animator.State("still", 0.01f, s => s.Scale(button, 1, 1));
        animator.State(GlowTrigger, 0.9f, s => s.Value(Pulse, 0, 1, Ease.Linear)).On(GlowTrigger).Then("still");
        return panel.Element.Add(new MergeStorageInfo
        {
            StateView = panel.Get<StateViewContainer>(),
            ContentItemView = content.Get<ItemView>(),
            SearchButton = SearchButton.Build(search),
            ButtonAnimator = animator,
        }).SceneObject;

        void Pulse(float time) => button.LocalScale = new(1 + (0.12f * MathF.Sin(time * MathF.PI * 3) * (1 - time)));
    }

    public void UpdateItem(MergeItemRecord item)
    {
        var storage = item.GetComponent<StorageItemComponent>()!;
        ContentItemView.Item = storage.ContentItem;
        SearchButton.SetItem(storage.Amount == 0 ? storage.ContentItem : null, SearchSource.STORAGE_TOOLTIP);
        StateView.State = storage.Amount == 0 ? Empty : Full;
    }

    [EventHandler(MergeEvent.STORAGE_EMPTY)]
    private void OnStorageEmpty() => ButtonAnimator.SetTrigger(GlowTrigger);
}
