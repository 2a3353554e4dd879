using Core.Items;
using Core.UI.Components;

namespace Game.Rewards;

/// <summary>What a <see cref="RewardView"/> shows, and by which name tutorials find it.</summary>
public sealed record RewardItem(IPack Pack, string ObjectName)
{
    /// <summary>Names the rewards of a window by their order.</summary>
    public static List<RewardItem> ListOf(IEnumerable<IPack> packs) =>
        [.. packs.Select((pack, index) => new RewardItem(pack, $"ResourceIcon ({index})"))];
}

/// <summary>A reward on its tray. When it is handed out, it flies from here.</summary>
public sealed partial class RewardView : ListViewComponent<RewardItem>
{
    private ItemPackView _itemPackView = null!;
    private Anchor _anchor = null!;

    public override Flow Initialize()
    {
        _itemPackView.Setup(Model.Pack);
        _anchor.SetId($"pack_{Model.Pack.Reference.Guid}");
        SceneObject.Name = Model.ObjectName;
        return Flow.Completed;
    }
}
