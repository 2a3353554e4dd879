using System.Diagnostics;
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using Engine.Files;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Platform;

/// <summary>
/// Runs a game in a window, from the first frame to the orderly end. Beside the player's data, in their own folder,
/// the host keeps a log, the last crash report and the device's id.
/// </summary>
public static class WindowHost
{
    private const int Success = 0;
    private const int Failure = 1;

    // A game whose window has just been closed still has to save and to let go of everything.
    private static readonly TimeSpan s_longestEnd = TimeSpan.FromSeconds(2);

    /// <summary>
    /// Lets <paramref name="prepare"/> begin what needs no window, opens the window, lets <paramref name="start"/> build
    /// the first scene, and returns the process's exit code when the player has left.
    /// </summary>
    public static int Run(HostOptions options, Action prepare, Action start)
    {
        try
        {
            SystemLibraries.Demand(options.Title);
            using var folder = FolderLock.Take(options.Folder, patience: s_longestEnd)
                ?? throw new PlatformException($"{options.Title} is already running with the data in {options.Folder}.");
            OpenData(Path.Combine(options.Folder, "player"));
            using var log = new LogFile(Path.Combine(options.Folder, "game.log"));
            using var signals = new TerminationSignals();

            // Other threads end the process with their errors; this one can still close the window.
            AppDomain.CurrentDomain.UnhandledException += (_, fault) => Report(options, (Exception)fault.ExceptionObject);
            prepare();
            PlayToTheEnd(options, start);
            while (Application.Current.IsRestartAsked)
            {
                ForgetGame();
                PlayToTheEnd(options, start);
            }

            return Success;
        }
        catch (PlatformException error)
        {
            Console.Error.WriteLine(error.Message);
            if (Console.IsErrorRedirected && options.Frames == 0)
            {
                // The player started the game from the desktop and doesn't see the line above.
                MessageBox.Show(options.Title, error.Message, ["OK"]);
            }

            return Failure;
        }
    }

    private static void OpenData(string folder)
    {
        try
        {
            DataFolder.Open(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new PlatformException($"Nothing can be kept in the folder {folder}: {error.Message}");
        }
    }

    private static void ForgetGame()
    {
        LoadedScenes.Current.End();
        GameLoop.Current = new GameLoop();
        InputState.Current = new InputState();
        Stage.Current = new Stage();
        Application.Current = new Application();
        AssetStore.Current = null!;
    }

    private static void PlayToTheEnd(HostOptions options, Action start)
    {
        try
        {
            Play(options, start);
        }
        catch (PlatformException error)
        {
            Log.Error(error.Message);
            throw;
        }
        catch (Exception error)
        {
            Report(options, error);
            throw new PlatformException($"{options.Title} broke down. The report lies in {ReportPath(options)}.");
        }
    }

    private static string ReportPath(HostOptions options) => Path.Combine(options.Folder, "crash.txt");

    private static void Report(HostOptions options, Exception error)
    {
        CrashReport.Write(ReportPath(options), error);
        Log.Exception(error, "The game broke down.");
        Console.Error.WriteLine(error);
    }

    private static void Play(HostOptions options, Action start)
    {
        var application = Application.Current;
        using var window = new GameWindow(options, application);
        using var speakers = new AudioDevice();
        application.PauseChanged += speakers.SetPaused;
        SystemServices.Current = new WindowServices(DeviceId.Of(options.Folder));
        var loop = GameLoop.Current;
        loop.Draw = window.Draw;
        Log.Info($"{options.Title} {Application.Version} on {SystemServices.Current.Device}");
        start();

        var pictures = new WindowPictures(options, window);
        var pacer = new FramePacer();
        while (!application.IsQuitAsked)
        {
            window.TakeEvents();
            if (application.IsPaused)
            {
                continue;
            }

            loop.RunFrame();
            pictures.Take();
            window.Show();
            pacer.Wait();
            if (Clock.Current.Frame == 1)
            {
                TellStartTime();
            }

            if (Clock.Current.Frame == options.Frames)
            {
                application.Quit();
            }
        }

        application.End();
        Log.Info($"Ended after {Clock.Current.Frame} frames and {window.TouchCount} touches.");
    }

    private static void TellStartTime()
    {
        using var process = Process.GetCurrentProcess();
        Log.Info($"The first frame came {(Clock.Current.Now - process.StartTime).TotalSeconds:0.00} s after the start.");
    }
}
