using Core.UI.Components;
using Core.UI.StateView;
using Game.Location;
using Game.Merge.Animations;
using Game.Merge.Configs;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>
/// One cell of the board as the player sees it: shows the item that lies there, moves its picture, and passes on what a
/// finger does (see the other files of this class). Rules are none of its business.
/// </summary>
public sealed partial class MergeBoardCell : Component
{
    public const string HIGHLIGHT = "highlight";
    public const string CLOSET = "closet";
    public const string CLEAR = "clear";

    private static readonly MergeCellContentModelFactory s_modelFactory = new();

    private IMergeCellContentView? _itemView;
    private StateViewContainer _ground = null!;
    private RectTransform _content = null!;
    private SceneObject _finalTierMarker = null!;
    // What is drawn on the item; hidden while the item is under way.
    private SceneObject _markers = null!;

    public AxialPosition Position { get; private set; }

    /// <summary>What lies here.</summary>
    public MergeItemRecord? Item { get; private set; }

    public IMergeCellContentModel? Model { get; private set; }

    /// <summary>Where tutorials point.</summary>
    public Anchor CenterAnchor { get; private set; } = null!;

    /// <summary>Where the glow of a possible drop is put.</summary>
    public RectTransform GlowContainer { get; private set; } = null!;

    [Inject]
    private IMergeInputHandler InputHandler { get; set; } = null!;

    [Inject]
    private MergeCellContentViewFactory ViewFactory { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private MergeQuestHintManager QuestHintManager { get; set; } = null!;

    [Inject]
    private BoardCellAnimConfig AnimConfig { get; set; } = null!;

    public void Initialize(AxialPosition position)
    {
        Position = position;
        _ground.State = CLEAR;
        CenterAnchor.SetId($"merge_cell({position.X},{position.Y})");
    }

    /// <summary>Marks the cell while an item is seen here that a quest waits for. The closet always looks like a closet.</summary>
    public void UpdateHighlight() => _ground.State =
        Item?.HasComponent<InventoryItemComponent>() == true ? CLOSET
        : Item is not null && _content.SceneObject.IsActiveSelf && QuestHintManager.IsItemHinted(Item) ? HIGHLIGHT
        : CLEAR;

    /// <summary>Shows an item, or none. One that is shown already is made anew only with <paramref name="refresh"/>.</summary>
    public void SetItem(MergeItemRecord? itemRecord, bool refresh = false)
    {
        if (itemRecord is not null && itemRecord == Item && !refresh)
        {
            Log.Warning($"Setting same item twice: {itemRecord.Reference.AssetName}");
            return;
        }

        if (_itemView is { } old)
        {
            _itemView = null;
            InterruptFly();
            ViewFactory.DestroyView(old);
        }

        Item = itemRecord;
        Model = itemRecord is null ? null : s_modelFactory.CreateModel(itemRecord);
        UpdateMarker();
        UpdateHighlight();
        if (Model is not null)
        {
            CreateView(Model).SafeForget();
        }
    }

    public void RefreshItem(MergeItemRecord? itemRecord) => SetItem(itemRecord, refresh: true);

    public void HideItem() => ShowContent(false);

    public void ShowItem() => ShowContent(true);

    /// <summary>Lets the item react to a tap.</summary>
    public void TapStorage() => _itemView?.Tap();

    /// <summary>The item's components have changed.</summary>
    public void UpdateContentView()
    {
        UpdateMarker();
        _itemView?.UpdateContent();
    }

    /// <summary>Shows how the cell opens.</summary>
    public Flow RemoveRestriction() =>
        (_itemView as IRestrictionCellView)?.RemoveRestrictionAnimation() ?? Flow.Completed;

    public T? GetAnimation<T>(MergeItemAnimationState state)
        where T : BaseMergeItemAnim => _itemView?.GetAnimation(state) as T;

    protected override void OnDestroy() => _tweenContent = null;

    private void ShowContent(bool isShown)
    {
        _content.SceneObject.SetActive(isShown);
        _markers.SetActive(isShown);
        UpdateHighlight();
    }

    private void UpdateMarker() => _finalTierMarker.SetActive(
        Model is MergeItemContentModel && Item!.NotLocked() && Context.Config.MergeBoard.IsFinalLevel(Item!.Reference));

    private async Flow CreateView(IMergeCellContentModel model)
    {
        var view = await ViewFactory.CreateView(model, _content, DestroyToken);
        if (view is not null && Model != model)
        {
            // The cell has got another item meanwhile.
            ViewFactory.DestroyView(view);
        }
        else
        {
            _itemView = view;
        }
    }
}
