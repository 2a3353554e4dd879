using Core.Common;
using Core.PlayerProfile;
using Core.Purchasing.Inventory;
using Core.Purchasing.Store;
using Driver;
using Engine.Files;

/// <summary>
/// Lives through a purchase and keeps what lies on the disk before each step of each write. Every one of these moments may
/// be the last, so from each of them the game goes on, also when the saved game is lost later.
/// </summary>
public sealed class KilledPurchaseTests : BankFixture
{
    private static readonly (int, int, int) s_before = (100, 100, 20);
    private static readonly (int, int, int) s_after = (1300, 200, 90);
    private static readonly string[] s_files = [SavedStates.LAST, SavedStates.EARLIER, InventoryManager.INVENTORY_FILE, SimulatedStore.FILE];

    // Files by their names.
    private readonly List<Dictionary<string, string>> _moments = [];

    [Theory]
    [InlineData(SimulatedStore.Outcome.Delivered)]
    [InlineData(SimulatedStore.Outcome.AfterRestart)]
    public void Whenever_the_game_is_killed_the_goods_arrive_once(SimulatedStore.Outcome outcome)
    {
        using (var game = Play())
        {
            game.Seconds(3);
            SafeFile.BeforeStep = Remember;
            Enter(game);
            Store.Next = outcome;
            Buy(game, "picnic");
            if (outcome == SimulatedStore.Outcome.Delivered)
            {
                Take(game);
                WaitForDisk(game);
            }

            SafeFile.BeforeStep = null;
        }

        if (outcome == SimulatedStore.Outcome.AfterRestart)
        {
            SafeFile.BeforeStep = Remember;
            using var next = Play();
            Take(next);
            WaitForDisk(next);
            SafeFile.BeforeStep = null;
        }

        Assert.InRange(_moments.Count, 6, 100);
        foreach (var moment in _moments)
        {
            GoOnFrom(moment);
            moment.Remove(SavedStates.LAST);
            GoOnFrom(moment);
        }
    }

    /// <summary>Waits until nothing is left to do for a purchase. The disk doesn't know the game's clock.</summary>
    private static void WaitForDisk(HeadlessHost game) => game.Until(() =>
        !Read(InventoryManager.INVENTORY_FILE).Contains("Payload") && !Read(SimulatedStore.FILE).Contains("TransactionID"));

    private static string Read(string name) => Persistence.LoadUnsafe(name) ?? "";

    private static void Settle(HeadlessHost game, bool isPaid)
    {
        for (var i = 0; i < 4; i++)
        {
            game.Seconds(2);
            if (game.TryFind("BankRewardPopup") is not null)
            {
                Take(game);
            }
        }

        Assert.Equal((isPaid ? s_after : s_before, isPaid ? 1 : 0), (Purse, Payments.PaymentCnt));
        if (isPaid)
        {
            WaitForDisk(game);
        }
    }

    private void GoOnFrom(Dictionary<string, string> moment)
    {
        foreach (var file in Directory.GetFiles(Folder))
        {
            File.Delete(file);
        }

        foreach (var (name, content) in moment)
        {
            SafeFile.Write(Path.Combine(Folder, name), content);
        }

        var isPaid = moment.GetValueOrDefault(SimulatedStore.FILE)?.Contains("\"Sales\":1") == true;
        for (var start = 0; start < 2; start++)
        {
            using var game = Play();
            Settle(game, isPaid);
        }
    }

    // The profile is written on a thread of its own.
    private void Remember()
    {
        lock (_moments)
        {
            var now = s_files.Select(name => (name, Path: Path.Combine(Folder, name))).Where(file => File.Exists(file.Path))
                .ToDictionary(file => file.name, file => File.ReadAllText(file.Path));
            if (!_moments.Exists(moment => moment.Count == now.Count && !moment.Except(now).Any()))
            {
                _moments.Add(now);
            }
        }
    }
}
