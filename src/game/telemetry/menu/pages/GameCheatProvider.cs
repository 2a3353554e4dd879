/*
 * Offers the main developer page: test faults, the player's level, a balance for each configured
 * item, the game's speed, and saving and memory. Cheats builds its items anew on each read, so the
 * numbers are current whenever the menu loads. Steps on level and balances go through
 * PlayerController and ItemManager, and then hide the menu.
 */
using System.Runtime;
using Core.Admin.Cheat;
using Core.Items;
using Core.PlayerProfile;
using Game.Profile;

namespace Game.Cheats;

/// <summary>What the player has and is, how fast time runs, and what a broken game looks like.</summary>
public sealed class GameCheatProvider : ICheatProvider
{
    private const string Header = "!General";

    /// <summary>
    /// Until the profile is loaded the list has no items, so level and balances aren't read too
    /// early.
    /// </summary>
    private bool _isLoaded;

    public IEnumerable<CheatList> Cheats => [new CheatList(Header, _isLoaded ? [Faults(), Level(), .. Balances(), Speed(), Process()] : [])];

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    [Inject]
    private PlayerController PlayerController { get; set; } = null!;

    // The collector can't be switched off; this keeps it from the long pauses.
    private static bool IsCollecting => GCSettings.LatencyMode != GCLatencyMode.LowLatency;

    [EventHandler(ProfileEventSignal.LOADED)]
    private void OnProfileLoaded() => _isLoaded = true;

    private static CheatItem.GroupH Group(string title, params IEnumerable<CheatItem> items) => new(items) { Title = title };

    private static CheatItem.GroupH Faults() => Group(
        "!DEV",
        new CheatItem.Button("Test Exception", static void () => throw new InvalidOperationException("TestException")),
        new CheatItem.Button("Test Error", static () => Log.Error("Test error")),
        new CheatItem.Button("Test Crash", Crash, CheatAction.None));

    private CheatItem.GroupH Level() => Group(
        "Level",
        new CheatItem.IncrementInt(PlayerController.PlayerRecord.Level, PlayerController.ProvideLevel, 1, 10) { Action = CheatAction.Hide });

    /// <summary>
    /// Lazy, but the spread in Cheats runs through it, so each balance is read while the page is
    /// being built.
    /// </summary>
    private IEnumerable<CheatItem> Balances() => ItemConfig.Items.Select(item =>
        new CheatItem.IncrementInt(BalanceOf(item), amount => SetBalance(item, amount), 5, 10)
        {
            Title = item.AssetName,
            Action = CheatAction.Hide,
        });

    private int BalanceOf(ItemReference item) => ItemManager.Get<ConsumablePack>(item).Amount;

    private int SetBalance(ItemReference item, int amount)
    {
        // A transaction carries a difference, not a total. With 7 held, asking for 12 applies 5;
        // with 3 held, a step of -10 asks for -7, which is raised to 0 and applies -3.
        ItemManager.Apply(new Transaction(new ConsumablePack(item, Math.Max(0, amount) - BalanceOf(item)), TransactionSource.ADMIN));
        // Read back, so the menu shows what the player really has after the transaction.
        return BalanceOf(item);
    }

    /// <summary>
    /// The invariant format keeps the label "x0.5" where the culture would write a comma.
    /// </summary>
    private static CheatItem.GroupH Speed() => Group("Speed", new[] { 0.5f, 1, 1.5f, 2, 5 }.Select(speed =>
        new CheatItem.Button(FormattableString.Invariant($"x{speed}"), () => Clock.Current.Scale = speed, CheatAction.None)));

    /// <summary>
    /// With an empty title, CheatRows names the row after its widget and sorting leaves it behind
    /// the marked ones.
    /// </summary>
    private CheatItem.GroupH Process() => Group(
        "",
        new CheatItem.Button("Log Exception", static () => Log.Exception(new InvalidOperationException("Test Exception")), CheatAction.None),
        new CheatItem.Button("Force Save", () => ProfileManager.Save(force: true), CheatAction.None),
        new CheatItem.Checkbox("GC Enabled", IsCollecting, SetCollecting));

    private static bool SetCollecting(bool isCollecting)
    {
        // LowLatency suppresses most full collections, so memory may grow while the box is off.
        // Switching it on collects at once and waits for finalizers, which can halt the game for a
        // moment.
        GCSettings.LatencyMode = isCollecting ? GCLatencyMode.Interactive : GCLatencyMode.LowLatency;
        if (isCollecting)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }

        Log.Info($"GC Mode: {GCSettings.LatencyMode}");
        return isCollecting;
    }

    // An exception that nobody can catch ends the process, as a real crash does.
    private static void Crash() => new Thread(() => throw new InvalidOperationException("A developer wanted to see a crash.")).Start();
}
