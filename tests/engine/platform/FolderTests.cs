/*
 * Checks what the platform code does with files: the lock on a folder, the log and the crash
 * report. Each test works in a temporary folder of its own, which Dispose deletes with all its
 * content, so locks and logs are closed by their using before that.
 */
using Engine.Drawing;
using Engine.Platform;

public sealed class FolderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("platform-test-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_folder_has_one_holder_until_it_is_given_free()
    {
        using (FolderLock.Take(_folder))
        {
            // A folder in use gives null, not an exception, even when the holder is in the same
            // process.
            Assert.Null(FolderLock.Take(_folder));
        }

        using var again = FolderLock.Take(_folder);
        Assert.NotNull(again);
    }

    [Fact]
    public void Whoever_comes_while_the_holder_is_about_to_leave_gets_the_folder_after_them()
    {
        var holder = FolderLock.Take(_folder)!;
        Assert.Null(FolderLock.Take(_folder, patience: TimeSpan.FromMilliseconds(60)));

        // The timer frees the folder from another thread after 150 ms, while Take below is already
        // waiting. The 20 seconds are only an upper bound for slow machines.
        using var leaving = new Timer(_ => holder.Dispose(), null, dueTime: 150, period: Timeout.Infinite);
        using var next = FolderLock.Take(_folder, patience: TimeSpan.FromSeconds(20));
        Assert.NotNull(next);
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_not_mistaken_for_one_in_use()
    {
        // A plain file stands where a parent folder is needed, so "data" can't be created whatever
        // rights the user has. Null would wrongly say that somebody holds it.
        var file = Path.Combine(_folder, "file");
        File.WriteAllBytes(file, []);
        Assert.Throws<PlatformException>(() => FolderLock.Take(Path.Combine(file, "data")));
    }

    [Fact]
    public void A_log_that_grows_too_long_keeps_only_its_last_lines()
    {
        var path = Path.Combine(_folder, "game.log");
        using (new LogFile(path, longest: 2000))
        {
            for (var i = 0; i < 200; i++)
            {
                Log.Info($"line {i}");
            }
        }

        Assert.EndsWith("line 199", File.ReadAllText(path).TrimEnd(), StringComparison.Ordinal);
        // Adds up all files in the folder, so old lines moved to a second file would count as
        // well.
        Assert.True(Directory.GetFiles(_folder).Sum(file => new FileInfo(file).Length) < 5000);
    }

    [Fact]
    public void A_full_disk_keeps_neither_the_game_from_going_on_nor_from_ending()
    {
        // Linux has a file that is always full.
        const string Full = "/dev/full";
        if (!File.Exists(Full))
        {
            return;
        }

        // Passes when opening, writing and closing all get by without an exception.
        using (new LogFile(Full))
        {
            Log.Info("lost");
        }
    }

    [Fact]
    public void A_crash_report_names_version_screen_tags_and_the_place_of_the_fault()
    {
        // Write is given only the path and the exception, so the screen size and the tags have to
        // be set globally first.
        Screen.Resize(1234, 567);
        Application.Current = new Application();
        Application.Current.SetTag("MLocation", "harbour");
        Application.Current.SetTag("MState", "MetaState");
        var path = Path.Combine(_folder, "crash.txt");
        CrashReport.Write(path, Assert.Throws<InvalidOperationException>(BreakDown));
        var report = File.ReadAllText(path);
        // Tag values line up: "MLocation" and one space take ten characters, as do "MState" and
        // four. The method's name is found through the stack trace of the caught exception.
        Assert.All(
            [Application.Version, "1234 x 567", "MLocation harbour", "MState    MetaState", nameof(BreakDown), "The mast is gone"],
            part => Assert.Contains(part, report, StringComparison.Ordinal));
    }

    private static void BreakDown() => throw new InvalidOperationException("The mast is gone");
}
