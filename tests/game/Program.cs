using Core.Common;
using Core.Events;
using Core.PlayerProfile;
using Core.Setup;
using Engine.Files;
using Engine.Injection;
using Engine.Loop;
using Game.Tutorial;

/// <summary>A process that saves a large profile again and again, until somebody kills it.</summary>
public static class Program
{
    public static void Main(string[] arguments)
    {
        DataFolder.Open(arguments[0]);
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

        Save(profile, until: () => Persistence.Exists("Profile.json"));
        Console.WriteLine("Saving");
        Save(profile, until: () => false);
    }

    private static void Save(ProfileManager profile, Func<bool> until)
    {
        while (!until())
        {
            profile.Timelapse++;
            profile.ForceSave();
            GameLoop.Current.RunFrame();
        }
    }
}
