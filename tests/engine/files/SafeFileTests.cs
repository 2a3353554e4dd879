/*
 * Checks writing, reading and deleting through SafeFile in a real folder that Dispose removes
 * after each test. Results are read back as text or as bytes, depending on whether the encoding
 * matters.
 */
using System.Text;
using Engine.Files;

public sealed class SafeFileTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Writing_makes_missing_folders_replaces_the_old_text_and_leaves_nothing_beside_it()
    {
        var path = _folder["a/b/c.txt"];

        SafeFile.Write(path, "a long first text");
        // The second text is shorter, so any rest of the first would show.
        SafeFile.Write(path, "Zwölf");

        Assert.Equal("Zwölf", SafeFile.ReadText(path));
        Assert.Equal([path], Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void A_write_that_fails_says_so_and_keeps_the_old_file()
    {
        var path = _folder["profile"];
        SafeFile.Write(path, "old");
        // A folder now holds the name that the write needs for its temporary file, so it fails
        // before the old file is touched.
        Directory.CreateDirectory(path + ".tmp");

        Assert.ThrowsAny<Exception>(() => SafeFile.Write(path, "new"));

        Assert.Equal("old", SafeFile.ReadText(path));
    }

    [Fact]
    public void A_byte_order_mark_is_written_only_on_request_and_never_read_as_text()
    {
        var path = _folder["text"];

        SafeFile.Write(path, "x", Encoding.UTF8);
        Assert.Equal([0xEF, 0xBB, 0xBF, (byte)'x'], SafeFile.ReadBytes(path)!);
        Assert.Equal("x", SafeFile.ReadText(path));

        SafeFile.Write(path, "x");
        SafeFile.Append(path, "y");
        // Without an encoding no mark is written, neither by Write nor by Append.
        Assert.Equal("xy"u8.ToArray(), SafeFile.ReadBytes(path)!);
    }

    [Fact]
    public void A_missing_file_reads_as_null_and_can_be_deleted()
    {
        // Here even the folder is missing, which must not throw either.
        Assert.Null(SafeFile.ReadText(_folder["none/at all"]));
        Assert.Null(SafeFile.ReadBytes(_folder["none"]));
        SafeFile.Delete(_folder["none/at all"]);
    }
}
