/*
 * Starts a second process that keeps saving a profile, kills it at varying moments and reads the
 * profile back after each kill, so that a torn or lost save would show.
 */
using System.Diagnostics;
using Core.PlayerProfile;
using Engine.Injection;

public sealed class KilledProcessTests : GameFixture
{
    [Fact]
    public void Killing_the_game_while_it_saves_never_harms_the_profile()
    {
        var progress = 0L;
        for (var kill = 0; kill < 10; kill++)
        {
            // The delays run from 5 to 59 ms in steps of 6, so the kills hit different points of a
            // save.
            SaveUntilKilled(milliseconds: 5 + (kill * 6));

            var saved = Read().Timelapse;
            Assert.True(saved >= progress, $"{saved} came after {progress}");
            progress = saved;
        }

        // Guards against a child that never saved anything, which would pass the comparisons
        // above.
        Assert.NotEqual(0, progress);
        Assert.DoesNotContain(Directory.GetFiles(Core.Common.Persistence.PATH), name => name.Contains(".json_"));
    }

    private static void SaveUntilKilled(int milliseconds)
    {
        using var process = Process.Start(Program.Prepare(Core.Common.Persistence.PATH))!;
        // The child's line shows that saving has begun; without this wait the kill could fall into
        // its startup.
        Assert.Equal("Saving", process.StandardOutput.ReadLine());
        Thread.Sleep(milliseconds);
        process.Kill();
        process.WaitForExit();
    }

    private static Profile Read()
    {
        var container = new Container();
        container.Add<ProfileJsonMigration>();
        container.Add<ProfileDataMigration>();
        var reader = container.Create<ProfileReader>();
        return reader.Read(Core.Common.Persistence.LoadUnsafe("Profile.json")!, out _);
    }
}
