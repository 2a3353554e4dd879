/*
 * Plays 200 random deeds in the shop, then lets all purchases finish and compares the purse with
 * the log of payments. Act picks a deed and may replace _game by a new start, which is why the
 * game is a field. Settle must run before the sums are taken, as goods that are paid for may still
 * be on their way. The seed decides the deeds, so a failing run can be repeated.
 */
using System.Globalization;
using Core.Items;
using Core.Purchasing.Runtime;
using Core.Purchasing.Store;
using Driver;
using Engine.Input;
using Engine.Scenes;

/// <summary>
/// Somebody without any sense in the shop, with a store that works as well as stores do. However often they buy, cancel, walk
/// away or are killed, they have what they have paid for.
/// </summary>
public sealed class BankPlayerTests : BankFixture
{
    private const int Deeds = 200;

    /// <summary>
    /// One of those that are on the screen is picked at random. The alert's button stands here
    /// twice and so is twice as likely.
    /// </summary>
    private static readonly string[] s_buttons =
    [
        "Coins/More", "Energy/More", "Bank/Body/Close", "bank.more", "coin/Closed", "energy/Closed", "BankRewardPopup/Body/Take",
        "bank.coins1/Buy", "bank.coins2/Buy", "bank.coins3/Buy", "bank.picnic/Buy", "bank.cellar/Buy", "bank.snack/Buy", "bank.feast/Buy",
        "AlertPopup/Button", "AlertPopup/Button", "BlockScreen/Body/Close",
    ];

    private HeadlessHost _game = null!;

    /// <summary>
    /// MONKEYS sets the number of runs; without it there are two, with the seeds 0 and 1.
    /// </summary>
    public static TheoryData<int> Seeds =>
        [.. Enumerable.Range(0, int.Parse(Environment.GetEnvironmentVariable("MONKEYS") ?? "2", CultureInfo.InvariantCulture))];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_sums_hold(int seed)
    {
        var random = new Random(seed);
        _game = Play();
        var before = Purse;
        Enter(_game);
        // One sure purchase, so that the sums below are not compared for nothing.
        Buy(_game, "picnic");
        for (var i = 0; i < Deeds; i++)
        {
            Act(random);
        }

        Settle();
        var goods = Payments.Paylogs.SelectMany(payment => Get<ProductConfigRepository>().Get(payment.ProductID)!.Packs).ToList();
        Assert.True(Payments.PaymentCnt > 0);
        // Oil is not spent on anything here, so it must match to the unit.
        Assert.Equal(before.Oil + Count(Items.MetaEnergy), Purse.Oil);

        // A snack is 30 energy for 20 coins, a feast 100 for 60.
        var spent = before.Coins + Count(Items.Coin) - Purse.Coins;
        var eaten = Purse.Energy - before.Energy - Count(Items.Energy);
        // With s snacks and f feasts, spent is 20s + 60f and eaten is 30s + 100f, so 2 * eaten - 3
        // * spent leaves 20f. Two snacks and a feast cost 100 and give 160: (320 - 300) / 20 is 1
        // feast, and (100 - 60) / 20 is 2 snacks.
        var feasts = ((2 * eaten) - (3 * spent)) / 20;
        var snacks = (spent - (60 * feasts)) / 20;
        // The divisions drop remainders, so the sums are built again from the counts. Coins or
        // energy that fit no mix of snacks and feasts fail here.
        Assert.Equal(((20 * snacks) + (60 * feasts), (30 * snacks) + (100 * feasts)), (spent, eaten));
        // 40 energy for 20 coins would pass the line above as 1 feast and -2 snacks.
        Assert.True(snacks >= 0 && feasts >= 0);
        _game.Dispose();

        int Count(ItemReference item) => goods.OfType<ConsumablePack>().Where(pack => pack.Reference.Equals(item)).Sum(pack => pack.Amount);
    }

    private void Act(Random random)
    {
        // With a question open, 5 to 15 answer it. Without one these numbers fall through to the
        // buttons, which then get 15 chances of 24 instead of 4.
        switch (random.Next(24))
        {
            case 0:
                _game.Kill(Folder);
                _game = Play();
                break;
            case 1:
                _game.Dispose();
                _game = Play();
                break;
            case 2:
                _game.Press(Key.Escape);
                break;
            case 3:
                Store.Next = (SimulatedStore.Outcome)random.Next(4);
                break;
            case 4:
                _game.Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
                break;
            case < 16 when _game.Services.Question is { } question:
                _game.Services.Answer(random.Next(question.Buttons.Count));
                break;
            case < 20:
                var buttons = s_buttons.Select(_game.TryFind).OfType<SceneObject>().ToArray();
                _game.Tap(_game.PointOf(buttons[random.Next(buttons.Length)]));
                break;
            default:
                _game.Frames(random.Next(1, 90));
                break;
        }
    }

    /// <summary>Ends what has begun. What a store delivers only later is there after the next start.</summary>
    private void Settle()
    {
        // The first round ends what is open, and the start after it brings late goods. The second
        // does the same for whatever that start has begun.
        for (var start = 0; start < 2; start++)
        {
            // An answer can lead to another question, so this goes on until there is none.
            while (_game.Services.Question is not null)
            {
                _game.Services.Answer(0);
                _game.Seconds(1);
            }

            _game.Seconds(45);
            _game.Dispose();
            _game = Play();
            _game.Seconds(3);
        }

        // Rewards can wait one behind the other; the pause in the loop lets the next one appear.
        while (_game.TryFind("BankRewardPopup") is not null)
        {
            Take(_game);
            _game.Seconds(2);
        }
    }
}
