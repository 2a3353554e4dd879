using Core.UI.Components;
using Game.Boosters;
using Game.Merge.Configs;

namespace Game.Merge;

/// <summary>Makes its object, such as the button that leads to the board, the target for all items of the board.</summary>
public sealed class MergeItemsAnchor : Component
{
    private readonly List<MergeItemAnchor> _anchors = [];

    [Inject(Optional = true)]
    private IMergeContext? Context { get; set; }

    [Inject]
    private LootboxGlobalConfig LootboxConfig { get; set; } = null!;

    [Inject]
    private BoostersConfig BoostersConfig { get; set; } = null!;

    protected override void OnEnable()
    {
        if (Context is null)
        {
            return;
        }

        var items = Context.Config.MergeBoard.Chains.SelectMany(chain => chain.Stages).Select(stage => stage.Item)
            .Concat(LootboxConfig.Settings.Select(lootbox => lootbox.ItemReference))
            .Concat(BoostersConfig.Boosters.Select(booster => booster.Item));
        _anchors.AddRange(items.Select(item => new MergeItemAnchor(item, Transform)));
        _anchors.ForEach(AnchorManager.Register);
    }

    protected override void OnDisable()
    {
        _anchors.ForEach(AnchorManager.Unregister);
        _anchors.Clear();
    }
}
