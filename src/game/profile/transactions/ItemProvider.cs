using Core.PlayerProfile;

namespace Core.Items;

/// <summary>Owns what belongs to the player everywhere: the items of the <see cref="ItemConfig"/>.</summary>
public sealed class ItemProvider : AbstractItemProvider
{
    public override ItemProfile Profile => ProfileManager.Get<ItemProfile>();

    public override IEnumerable<ItemReference>? Items => Config?.Items;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject(Optional = true)]
    private ItemConfig? Config { get; set; }
}
