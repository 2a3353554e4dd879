/*
 * Checks when the profile is written, and what becomes of it when the disk fails or the file is
 * damaged. Tests start and quit the game through the fixture, drive game time with Frames and look
 * at the files. Saving happens on a thread of its own, so SafeFile.BeforeStep, a static hook run
 * before file calls, serves to count, delay, block or fail them. Until lets frames pass until the
 * writer has done its work. A fresh player has 50 coins, which is the base of the expected
 * amounts.
 */
using System.Text;
using System.Text.RegularExpressions;
using Core.Common;
using Core.Events;
using Engine.Files;
using Engine.Platform;
using Newtonsoft.Json.Linq;

public sealed class ProfileSavingTests : PlayFixture
{
    private static string Place => Path.Combine(Persistence.PATH, "Profile.json");

    /// <summary>
    /// Read from the disk anew at each use, so two uses may differ while the writer runs. The name
    /// hides System.IO.File, which therefore has to be written out in this class.
    /// </summary>
    private static string? File => System.IO.File.Exists(Place) ? System.IO.File.ReadAllText(Place) : null;

    /// <summary>
    /// Saves that were set aside carry a suffix after the full file name; the current Profile.json
    /// doesn't match the pattern.
    /// </summary>
    private static IEnumerable<string> KeptFiles => Directory.GetFiles(Persistence.PATH, "Profile.json_*");

    public override void Dispose()
    {
        // The hook is static and would reach into the next test. It goes first, so that the base
        // class can't run into a hook that throws or waits.
        SafeFile.BeforeStep = null;
        base.Dispose();
    }

    [Fact]
    public void A_new_player_is_saved_at_once_and_read_at_the_next_start()
    {
        Start();
        Frames(1);
        Quit();
        var seed = Profile.UserSeed;

        Start();

        // The same seed shows that the saved player came back and not a new one with the same 50
        // coins.
        Assert.Equal((seed, 50), (Profile.UserSeed, Amount(Coin)));
        Assert.Empty(Errors);
        Assert.StartsWith("{\"UserSeed\":", File);
        Assert.Contains("\"ItemProfile\":{\"__type\":\"ItemProfile\",\"Consumables\":[{\"Reference\":", File);
    }

    [Fact]
    public void Changes_are_written_two_seconds_after_the_first()
    {
        StartQuietly();
        Give(Coin, 1);
        Frames(1);

        // Eleven frames make 1.1 seconds, and eight more after the second change make 1.9, still
        // too early. Two more pass the two seconds since the first change. Had the second change
        // restarted the wait, the file would come only at about 3.1 seconds.
        Frames(11, 0.1);
        Give(Coin, 1);
        Frames(8, 0.1);
        Assert.Null(File);

        Frames(2, 0.1);
        Until(() => File is not null);
        Assert.Contains("\"Amount\":52", File);
    }

    [Fact]
    public void While_something_changes_in_every_frame_it_is_still_written_every_two_seconds()
    {
        StartQuietly();
        var writes = 0;
        // Counts file steps, not saves, and on the writer's thread, hence Interlocked.
        SafeFile.BeforeStep = () => Interlocked.Increment(ref writes);
        for (var i = 0; i < 63; i++)
        {
            Give(Coin, 1);
            Frames(1, 0.1);
            // Game time costs no real time, so the writer needs this pause to get its saves done
            // between frames.
            Thread.Sleep(5);
        }

        Container.Dispose();
        // In 6.3 seconds three saves fall due, and one more may come at the end. With up to five
        // file steps each, that makes 20. A save per frame would go far beyond.
        Assert.InRange(writes, 1, 4 * 5);
    }

    [Fact]
    public void What_was_done_just_before_the_game_is_out_of_sight_is_saved()
    {
        StartQuietly();
        Give(Coin, 7);
        // No frame passes after the change, so the two-second wait can't have caused the save; the
        // signal has to. Disposing then waits for the writer, so the file can be read at once.
        Dispatcher.Dispatch(new SignalEvent(ApplicationEventSignal.PAUSE));
        Container.Dispose();

        Assert.Contains("\"Amount\":57", File);
    }

    [Fact]
    public void A_player_whose_progress_can_t_be_saved_is_told_once_and_again_at_the_end()
    {
        ExpectError("The disk is full");
        var player = new ScriptedServices();
        SystemServices.Current = player;
        StartQuietly();
        Dispatcher.Dispatch(new SignalEvent(ApplicationEventSignal.STARTED));
        // From here on each file step fails, so no save can succeed.
        SafeFile.BeforeStep = () => throw new IOException("The disk is full.");
        Give(Coin, 7);
        Until(() => player.Question is not null);
        Assert.Equal("profile.unsaved.text", player.Question!.Message);
        player.Answer(0);

        // Eight seconds give room for several more failed attempts, none of which may ask the
        // player again. Only quitting tells them once more, that the progress is lost.
        Frames(80, 0.1);
        Assert.Null(player.Question);
        Quit();
        Assert.Equal(["profile.lost.text"], player.Told);
    }

    [Fact]
    public void Quitting_also_saves_what_changed_while_a_save_was_running()
    {
        StartQuietly();
        using var gate = new ManualResetEventSlim();
        // Holds the writer at its first step, so the coins arrive while the forced save is still
        // running.
        SafeFile.BeforeStep = gate.Wait;
        Profile.ForceSave();
        Give(Coin, 7);
        // The gate is opened from another thread because Quit may block this one until the writer
        // is done. Quit must not be content with the end of that save, which was asked for before
        // the 7 coins came.
        new Thread(() => gate.Set()).Start();

        Quit();

        Assert.Contains("\"Amount\":57", File);
    }

    [Fact]
    public void The_game_whose_place_another_one_takes_is_kept_with_what_changed_while_a_save_was_running()
    {
        StartQuietly();
        // Slows each file step down, so the save is probably still running when the coins and the
        // exchange come.
        SafeFile.BeforeStep = () => Thread.Sleep(10);
        Profile.ForceSave();
        Give(Coin, 7);

        var exchange = Profile.Exchange("{}");
        // The exchange is finished with the help of frames, so the test lets them pass instead of
        // blocking on the task.
        Until(() => exchange.IsCompleted);

        Assert.Equal("{}", File);
        Assert.Contains("\"Amount\":57", System.IO.File.ReadAllText(Assert.Single(KeptFiles)));
    }

    [Fact]
    public void A_game_that_is_set_aside_is_kept_with_the_last_deeds()
    {
        StartQuietly();
        Give(Coin, 7);
        // Nothing is waited for afterwards: the kept file must be complete when the call returns.
        // StartQuietly removed Profile.json, so the 57 coins can't come from an older copy of it.
        Profile.SetAside();
        Assert.Contains("\"Amount\":57", System.IO.File.ReadAllText(Assert.Single(KeptFiles)));
    }

    [Fact]
    public void The_services_end_after_the_save_that_is_running()
    {
        StartQuietly();
        using var gate = new ManualResetEventSlim();
        SafeFile.BeforeStep = gate.Wait;
        Profile.ForceSave();
        new Thread(() =>
        {
            // The delay lets Dispose begin while the writer is still held. If it didn't wait for
            // the writer, there would be no file yet when it returns.
            Thread.Sleep(50);
            gate.Set();
        }).Start();

        Container.Dispose();

        Assert.NotNull(File);
    }

    [Fact]
    public void Whichever_file_call_fails_the_old_profile_stays_whole_and_the_new_one_follows()
    {
        ExpectError("The disk refuses");
        StartQuietly();
        // StartQuietly deleted the file, so a whole profile is put back first; each round compares
        // against it.
        Profile.ForceSave();
        Quit();
        // Round n lets the nth file step fail, so every step of a save gets its turn. The loop
        // ends when a save succeeds with fewer steps than that.
        for (var failing = 1; ; failing++)
        {
            var before = Amount(Coin);
            var steps = 0;
            SafeFile.BeforeStep = () =>
            {
                if (Interlocked.Increment(ref steps) == failing)
                {
                    throw new IOException("The disk refuses.");
                }
            };

            Give(Coin, 1);
            Profile.ForceSave();
            // Ends at the failure or at the finished save, whichever comes. The closing brace
            // after the amount belongs to the search text, so that 5 can't be found in 51.
            Until(() => Volatile.Read(ref steps) >= failing || File!.Contains($"\"Amount\":{before + 1}}}"));
            if (steps < failing)
            {
                // At least four steps must have failed before; otherwise the hook was hardly
                // reached and the test would prove little.
                Assert.True(failing > 4);
                return;
            }

            SafeFile.BeforeStep = null;
            Assert.Contains($"\"Amount\":{before}}}", File);

            // Nobody asks for another save here, so the failed one must be repeated by itself.
            // This also gives the next round its starting state.
            Until(() => File!.Contains($"\"Amount\":{before + 1}}}"));
        }
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("zeros")]
    [InlineData("cut")]
    [InlineData("flipped")]
    [InlineData("no version")]
    [InlineData("other json")]
    public void A_damaged_profile_is_kept_and_an_earlier_one_takes_its_place_or_else_a_new_one(string damage)
    {
        Start();
        Give(Coin, 1);
        Quit();
        var whole = Persistence.LoadBytes("Profile.json")!;
        // The cases range from no content at all to sound JSON that isn't a profile. "flipped"
        // changes one bit in every fiftieth byte and keeps the length.
        byte[] damaged = damage switch
        {
            "empty" => [],
            "zeros" => new byte[whole.Length],
            "cut" => whole[..(whole.Length / 2)],
            "flipped" => [.. whole.Select((b, i) => i % 50 == 49 ? (byte)(b ^ 0x10) : b)],
            "no version" => "{\"UserID\":\"x\"}"u8.ToArray(),
            _ => "[1, 2]"u8.ToArray(),
        };
        var player = new ScriptedServices();
        SystemServices.Current = player;

        // No frame passed before the first Quit, so the first save, which goes into both files,
        // already has 51 coins. With only Profile.json damaged, the earlier file brings them back.
        GoOnWith(damaged, "Profile.json");
        Assert.Equal((51, "profile.earlier.text"), (Amount(Coin), player.Question!.Message));
        Assert.Equal(damaged, System.IO.File.ReadAllBytes(Assert.Single(KeptFiles)));
        Assert.Contains(Log, line => line.Text.Contains(KeptFiles.Single()));
        player.Answer(0);

        // Now neither file can be read, so a new game with 50 coins begins, and the earlier file
        // is kept as well.
        GoOnWith(damaged, "Profile.json", "EarlierProfile.json");
        Assert.Equal((50, "profile.unreadable.text"), (Amount(Coin), player.Question!.Message));
        Assert.Equal(damaged, System.IO.File.ReadAllBytes(Assert.Single(Directory.GetFiles(Persistence.PATH, "EarlierProfile.json_*"))));
    }

    /// <summary>
    /// Each match is overwritten by as many characters, so the length stays the same. An amount
    /// that begins with 9 instead of 5 is still sound JSON and only the checksum betrays it; the
    /// last row also spoils the name of the checksum itself.
    /// </summary>
    [Theory]
    [InlineData("(?<=\"Consumable)s", 'r')]
    [InlineData("(?<=\"Reference\":\").", '?')]
    [InlineData("(?<=\"Cons)umables.*?Tran(?=sient\")", '\0')]
    [InlineData("(?<=\"Consumables\":\\[).*?(?=\\])", ' ')]
    [InlineData("(?<=\"Amount\":)5", '9')]
    [InlineData("(?<=\"Amount\":)5|(?<=\"Check)s(?=um\")", '9')]
    public void Damage_that_costs_a_part_of_the_profile_leads_back_too(string place, char damage)
    {
        Start();
        Give(Coin, 1);
        Give(Hat, 1);
        Quit();
        var damaged = Regex.Replace(File!, place, lost => new string(damage, lost.Length));
        // Makes sure that the pattern still matches something in the file; otherwise the test
        // would run on a whole profile.
        Assert.NotEqual(File, damaged);
        var player = new ScriptedServices();
        SystemServices.Current = player;

        GoOnWith(SafeFile.Utf8.GetBytes(damaged), "Profile.json");

        Assert.Equal((51, "profile.earlier.text"), (Amount(Coin), player.Question?.Message));
        Assert.Equal(damaged, SafeFile.ReadText(Assert.Single(KeptFiles)));
    }

    [Theory]
    [InlineData("written by another program")]
    [InlineData("with other letters and line ends")]
    [InlineData("changed on purpose")]
    public void Whoever_only_looks_at_the_file_or_takes_its_checksum_out_has_damaged_nothing(string deed)
    {
        // The earlier file has 50 coins and Profile.json gets 51, so the amount after the start
        // tells which of them was read.
        StartWithEarlierState();
        Give(Coin, 1);
        Quit();
        var text = File!;
        // Parsing and writing again changes only the layout, and one case also the encoding and
        // line ends, so the checksum must not depend on these. Without a checksum, a changed
        // amount is accepted as it stands.
        SafeFile.Write(Place, deed switch
        {
            "written by another program" => $"{JObject.Parse(text)}\n",
            "with other letters and line ends" => $"{JObject.Parse(text)}".ReplaceLineEndings("\r\n"),
            _ => WithoutChecksum(text).Replace("\"Amount\":51", "\"Amount\":777"),
        }, deed == "with other letters and line ends" ? Encoding.Unicode : null);

        Start();

        Assert.Equal(deed == "changed on purpose" ? 777 : 51, Amount(Coin));
        Frames(1);
        Quit();
        Assert.Empty(KeptFiles);
    }

    [Fact]
    public void While_the_disk_refuses_to_read_no_new_game_begins()
    {
        ExpectError("The disk refuses");
        Start();
        Quit();
        System.IO.File.Delete(Place);
        var reads = 0;
        SafeFile.BeforeStep = () =>
        {
            // Profile.json is gone, so the start must look further, and its second file step
            // fails. A failed read doesn't mean that there is no profile: a new game begun now
            // could overwrite the player's progress.
            if (++reads == 2)
            {
                throw new IOException("The disk refuses.");
            }
        };

        Start();
        // Five seconds are more than the two after which a change would be written.
        Frames(5, 1);

        Assert.Null(Profile.Profile);
        Assert.Null(File);
    }

    [Fact]
    public void The_earlier_state_is_ten_minutes_of_play_old_at_most()
    {
        const string Earlier = "EarlierProfile.json";
        StartWithEarlierState();
        for (var minute = 1; minute <= 11; minute++)
        {
            Give(Coin, 1);
            Frames(600, 0.1);
            Quit();
            // After minute n the player has 50 + n coins. The earlier file keeps 50 through minute
            // 9, is renewed with 60 in minute 10 and still has 60 in minute 11, when the player
            // has 61.
            Assert.Contains($"\"Amount\":{(minute < 10 ? 50 : 60)}", Persistence.LoadUnsafe(Earlier));
        }
    }

    /// <summary>
    /// The long numbers are at the limits of a 64-bit integer, so sums and differences of times
    /// must not overflow or stop the recharge.
    /// </summary>
    [Theory]
    [InlineData("\"ItemProfile\":{", "\"ItemProfilf\":{")]
    [InlineData("\"CurrentVersion\":\"0", "\"CurrentVersion\":\"p")]
    [InlineData("\"CurrentVersion\":", "\"CurrentVersion\":{},\"Lost\":")]
    [InlineData("\"Bonuses\":[", "\"Bonuses\":[null")]
    [InlineData("\"Timelapse\":0", "\"Timelapse\":9223372036854775807")]
    [InlineData("\"Timestamp\":1780315200}", "\"Timestamp\":9223372036854775807}")]
    [InlineData("\"Timestamp\":1780315200}", "\"Timestamp\":-9223372036854775807}")]
    public void A_slip_in_the_file_costs_nothing_else(string whole, string damaged)
    {
        StartWithEarlierState();
        Give(Coin, 1);
        Give(Energy, -10);
        Quit();
        Assert.Contains(whole, File);
        Persistence.Save("Profile.json", File!.Replace(whole, damaged));
        // Without the earlier file there is nothing to fall back on: the amounts must come from
        // the damaged file itself.
        Persistence.Delete("EarlierProfile.json");

        Start();
        Frames(1);
        Assert.Equal((51, 90), (Amount(Coin), Amount(Energy)));
        // Five minutes bring one energy, 90 to 91, so the recharge still works after the damage.
        Clock.Advance(300);
        Frames(1);

        Assert.Equal(91, Amount(Energy));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Cut_anywhere_a_profile_is_either_read_or_kept()
    {
        ExpectError("The profile can't be read");
        Start();
        Quit();
        var whole = Persistence.LoadBytes("Profile.json")!;
        // Steps of 13 bytes keep the number of starts bearable and still cut inside names, values
        // and between objects.
        for (var length = 0; length < whole.Length; length += 13)
        {
            Persistence.Save("Profile.json", whole[..length]);
            Start();
            Quit();
            Assert.Equal(whole[..length], System.IO.File.ReadAllBytes(Assert.Single(KeptFiles)));
            // Removed so that the next round finds one kept file again.
            System.IO.File.Delete(KeptFiles.Single());
        }
    }

    [Theory]
    [InlineData("\"Records\":{", "\"Records\":{\"Lost\":{\"__type\":\"Lost\"},")]
    [InlineData("\"Timelapse\":", "\"Lost\":1,\"Timelapse\":")]
    [InlineData("\"Transient\":", "\"Lost\":[{\"Amount\":1}],\"Transient\":")]
    [InlineData("\"Timelapse\":0,", "\0\0\0\0\0\0")]
    public void What_is_unknown_leaves_the_profile_but_the_old_file_stays(string known, string withMore)
    {
        StartWithEarlierState();
        Give(Coin, 1);
        Quit();
        var old = File!.Replace(known, withMore);
        Persistence.Save("Profile.json", old);
        // The earlier file gets the same addition, so falling back to it would not get round the
        // unknown part. The 51 coins below show that Profile.json was read, as the earlier file
        // has 50.
        Persistence.Save("EarlierProfile.json", Persistence.LoadUnsafe("EarlierProfile.json")!.Replace(known, withMore));

        Start();
        Frames(1);
        Quit();

        Assert.Equal(51, Amount(Coin));
        Assert.DoesNotContain("Lost", File);
        Assert.Equal(old, SafeFile.ReadText(Assert.Single(KeptFiles)));
    }

    [Fact]
    public void A_profile_of_a_newer_version_keeps_its_number()
    {
        Start();
        Quit();
        // The checksum has to go, or the new number would count as damage.
        Persistence.Save("Profile.json", WithoutChecksum(File!).Replace("\"CurrentVersion\":\"0.", "\"CurrentVersion\":\"99."));

        Start();

        Assert.Equal(99, Profile.CurrentVersion.Major);
        Assert.Empty(KeptFiles);
    }

    /// <summary>
    /// Takes the leading comma along, so the rest stays valid JSON as long as the checksum isn't
    /// the first property.
    /// </summary>
    private static string WithoutChecksum(string text) => Regex.Replace(text, ",\"Checksum\":\".*?\"", "");

    private void GoOnWith(byte[] content, params string[] files)
    {
        Array.ForEach(files, file => Persistence.Save(file, content));
        Start();
        Frames(1);
        Quit();
        // Comes last, after the game has started on the given files; callers look at the player's
        // question only after this signal.
        Dispatcher.Dispatch(new SignalEvent(ApplicationEventSignal.STARTED));
    }

    // The first save goes into both files.
    private void StartWithEarlierState()
    {
        Start();
        Frames(1);
        Quit();
    }

    // The start asks for a save of its own; it is over when the test begins.
    private void StartQuietly()
    {
        StartWithEarlierState();
        Frames(1);
        // From here on a null File means that nothing was written since. The earlier file stays in
        // place.
        System.IO.File.Delete(Place);
    }

    // The writer works on a thread of its own, so it takes real time; the frames go on meanwhile.
    private void Until(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            // Each check moves game time on by 0.1 seconds, so waits that count in frames also run
            // out. The limit of 20 seconds is real time.
            Frames(1, 0.1);
            return condition();
        },
        TimeSpan.FromSeconds(20)));
}
