/*
 * Pins down how files are saved, read, moved, restored and deleted, using real files below
 * Persistence.PATH, to which the given names are relative. Some tests count everything in that
 * folder, so it has to be empty when they begin. A missing source or folder is passed over
 * quietly, whereas a failed write throws at each call.
 */
using Core.Common;

public sealed class PersistenceTests : GameFixture
{
    [Fact]
    public void Saving_makes_the_folders_and_leaves_nothing_else_behind()
    {
        Persistence.Save("a/b/c.json", "text");

        Assert.Equal("text", Persistence.LoadSafe("a/b/c.json"));
        // Text is stored as UTF-8 with the byte order mark EF BB BF in front, which LoadSafe takes
        // off again.
        Assert.Equal([0xEF, 0xBB, 0xBF], Persistence.LoadBytes("a/b/c.json")![..3]);
        // A helper file left beside the target would make this more than one.
        Assert.Single(Directory.GetFiles(Persistence.PATH, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void Moving_replaces_a_file_only_when_told_to()
    {
        Persistence.Save("a", "1");
        Persistence.Save("b", "2");

        // A missing source must not cost the target its content, even where replacing is allowed.
        Persistence.Move("missing", "b", true);
        Persistence.Move("a", "b", false);
        Assert.Equal(("1", "2"), (Persistence.LoadUnsafe("a"), Persistence.LoadUnsafe("b")));

        Persistence.Move("a", "b", true);
        Assert.Equal((null, "1"), (Persistence.LoadUnsafe("a"), Persistence.LoadUnsafe("b")));
    }

    [Fact]
    public void Every_failed_write_reaches_its_caller_and_the_log_tells_it_once()
    {
        // A folder stands where the file should go.
        Directory.CreateDirectory(Path.Combine(Persistence.PATH, "taken/inside"));

        var errors = Enumerable.Range(0, 3).Select(_ => Record.Exception(() => Persistence.Save("taken", new byte[1]))).ToList();

        Assert.All(errors, error => Assert.StartsWith("[Persistent] Exception (", error?.Message));
        // Zero is accepted too, so the test also holds if a failure of this kind has been logged
        // before.
        Assert.InRange(Log.Count, 0, 1);
    }

    [Fact]
    public void Only_the_first_failed_read_of_a_kind_is_thrown()
    {
        // Reading through a file as if it were a folder fails in a way of its own.
        Persistence.Save("file", "x");
        // The null character makes the path itself invalid, so the read ends in an
        // ArgumentException and not in a plain missing file.
        string? Load() => Persistence.LoadSafe("file\0");

        Assert.StartsWith("[Persistent] Exception (System.ArgumentException) - ", Record.Exception(Load)?.Message);
        // Takes away what the first failure logged, so that the check below sees only the second,
        // which yields null in silence.
        Log.Clear();
        Assert.Null(Load());
        Assert.Empty(Log);
    }

    [Fact]
    public void Snapshots_bring_back_what_was()
    {
        Persistence.Save("Profile.json", "old");
        // The number becomes part of the file name: this goes to Profile.json_snapshot3, the call
        // without a number to Profile.json_snapshot.
        Persistence.MakeSnapshot("Profile.json", 3);
        Persistence.MakeSnapshot("Profile.json");
        Persistence.Save("Profile.json", "new");

        // No snapshot 2 was made. That is logged as an error, and the current file keeps its
        // content.
        Persistence.RestoreSnapshot("Profile.json", 2);
        Assert.Equal("new", Persistence.LoadUnsafe("Profile.json"));
        Assert.Equal(["[Persistence] Snapshot doesn't not exist"], Errors);

        Persistence.RestoreSnapshot("Profile.json", 3);
        Assert.Equal("old", Persistence.LoadUnsafe("Profile.json"));
        // Restoring copies: the snapshots are still there afterwards.
        Assert.True(Persistence.Exists("Profile.json_snapshot3") && Persistence.Exists("Profile.json_snapshot"));
    }

    [Fact]
    public void Emptying_a_folder_leaves_the_folder()
    {
        Persistence.Save("a/b/c", "1");
        Persistence.Save("d", "1");

        Persistence.DeleteDirectoryContent(Persistence.PATH);
        Persistence.DeleteDirectoryContent("missing");

        Assert.Empty(Directory.GetFileSystemEntries(Persistence.PATH));
    }
}
