/*
 * Hands the configured items to ItemManager as one transaction, so their owners must be registered
 * before Initialize runs.
 */
using Core.PlayerProfile;

namespace Core.Items;

/// <summary>Gives a new player the first items.</summary>
public sealed class ItemInitializer : IProfileInitializer
{
    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject(Optional = true)]
    private ItemConfig? Config { get; set; }

    public void Initialize()
    {
        // One pack without an owner makes Apply refuse them all. Without a Config nothing is given
        // or logged.
        if (Config is not null && !ItemManager.Apply(new Transaction(Config.InitialItems, TransactionSource.INITIAL)))
        {
            Engine.Log.Error("[ItemInitializer] The initial items belong to nobody, so the player starts without them");
        }
    }
}
