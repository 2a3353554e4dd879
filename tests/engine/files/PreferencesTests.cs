/*
 * Checks that preferences reach the disk with each change and outlive damaged files and failing
 * disks. Every read of Restarted builds a new object on the same path, so a value found there has
 * come from the file and not from memory.
 */
using Engine.Files;

public sealed class PreferencesTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    private Preferences Restarted => new(_folder["preferences.json"]);

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Every_change_survives_a_restart_without_further_ado()
    {
        var preferences = Restarted;
        preferences.Set("language", "DE");
        preferences.Set("hints", 1);
        preferences.Set("old", "x");
        preferences.Delete("old");

        Assert.Equal("DE", Restarted.GetText("language"));
        Assert.Equal(1, Restarted.GetInt("hints"));
        Assert.False(Restarted.Has("old"));
        Assert.Equal("fallback", Restarted.GetText("old", "fallback"));
    }

    /// <summary>
    /// The cases are an empty file, a text cut off within a value, zero characters, and valid JSON
    /// that holds a list instead of an object.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"language\": \"D")]
    [InlineData("\0\0\0\0")]
    [InlineData("[1, 2]")]
    public void A_damaged_file_starts_anew_and_is_kept_beside_it(string damaged)
    {
        SafeFile.Write(_folder["preferences.json"], damaged);

        Restarted.Set("language", "EN");

        Assert.Equal("EN", Restarted.GetText("language"));
        Assert.Equal(damaged, SafeFile.ReadText(_folder["preferences.json.damaged"]));
    }

    [Fact]
    public void A_disk_that_fails_costs_the_preferences_and_not_the_game()
    {
        SafeFile.BeforeStep = () => throw new IOException("The disk is gone.");
        try
        {
            var preferences = Restarted;
            // Set must swallow the error and keep the value in memory, so the same object is asked
            // again.
            preferences.Set("language", "EN");
            Assert.Equal("EN", preferences.GetText("language"));
        }
        finally
        {
            // The hook is static and would make later tests fail too if it stayed.
            SafeFile.BeforeStep = null;
        }
    }

    [Fact]
    public void They_follow_the_data_folder_that_the_program_opens()
    {
        DataFolder.Open(_folder["one"]);
        Preferences.Current.Set("language", "EN");

        DataFolder.Open(_folder["two"]);
        Assert.False(Preferences.Current.Has("language"));

        // Opening the first folder again must bring back what was stored there.
        DataFolder.Open(_folder["one"]);
        Assert.True(Preferences.Current.Has("language"));
    }
}
