/*
 * Serves as the program of child processes, with the argument list choosing the work. Prepare
 * builds the command that runs this same assembly with its output redirected. A lone RunTests
 * hands over to TestWorker, CheckContent and Begin work on an installed game whose folder follows
 * them, and other lists name a data folder in which a profile is saved without end.
 */
using System.Diagnostics;
using Core.Common;
using Core.Events;
using Core.PlayerProfile;
using Core.Setup;
using Engine.Files;
using Engine.Injection;
using Engine.Loop;
using Game.Tutorial;

/// <summary>Tests that need a process of their own start this one.</summary>
public static class Program
{
    /// <summary>Checks the content of an <see cref="InstalledGame"/>.</summary>
    public const string CheckContent = "--check-content";

    /// <summary>Begins to play one.</summary>
    public const string Begin = "--begin";

    /// <summary>Runs tests, for a <see cref="TestProcess"/>.</summary>
    public const string RunTests = "--run-tests";

    /// <summary>How to start it.</summary>
    public static ProcessStartInfo Prepare(params IEnumerable<string> arguments) =>
        new(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet", ["exec", typeof(Program).Assembly.Location, .. arguments])
        {
            RedirectStandardOutput = true,
        };

    public static int Main(string[] arguments)
    {
        if (arguments is [RunTests])
        {
            TestWorker.Work();
        }

        if (arguments is not [CheckContent or Begin, var home, .. var rest])
        {
            return SaveUntilKilled(arguments[0]);
        }

        // AppContext.BaseDirectory reads this value, so it must be set before the game looks for
        // its files there. Begin needs two more arguments after the folder: data and language.
        AppContext.SetData("APP_CONTEXT_BASE_DIRECTORY", home);
        return arguments[0] == CheckContent ? WrongContent.Report() : LostFilesTests.Begin(data: rest[0], language: rest[1]);
    }

    /// <summary>Saves a large profile again and again.</summary>
    private static int SaveUntilKilled(string folder)
    {
        DataFolder.Open(folder);
        var container = new Container();
        container.Install<EventsInstaller>();
        container.Install<SetupInstaller>();
        container.Install<ProfileInstaller>();
        container.Start();
        container.Get<ISetupManager>().Setup();

        var profile = container.Get<ProfileManager>();
        for (var i = 0; i < 20000; i++)
        {
            profile.Get<GameTutorialRecord>().AddKey($"{i}");
        }

        // "Saving" is printed only once a first Profile.json exists, so whoever reads the output
        // knows that a kill from then on hits a later save.
        Save(profile, until: () => Persistence.Exists("Profile.json"));
        Console.WriteLine("Saving");
        Save(profile, until: () => false);
        return 0;
    }

    private static void Save(ProfileManager profile, Func<bool> until)
    {
        while (!until())
        {
            // Changes the profile in each round, so that no two saves are the same.
            profile.Timelapse++;
            profile.ForceSave();
            GameLoop.Current.RunFrame();
        }
    }
}
