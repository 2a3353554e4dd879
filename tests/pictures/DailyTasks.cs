/*
 * Plays the daily tasks in a headless game and writes pictures of them on the way. Save walks
 * through one long session of stills: the first lesson, then a later day of the streak, then the
 * last one. SaveMotions runs a session of its own and records strips of frames where something
 * moves. Both begin at the reef, raise the player's level, go home through GoHome and wait in
 * LetFogLift once the first windows are closed. The steps lean on each other, since a tap needs
 * the window that the step before it left open.
 */
using Core.Localization;
using Driver;
using Engine.Files;
using Engine.Input;
using Game.DailyTasks.Controller;
using Game.Profile;
using SkiaSharp;

/// <summary>The list of daily tasks: the lesson, its window, its rewards, and what it says beside the merge board.</summary>
internal static class DailyTasks
{
    public static void Save(string folder, int width, int height, Locale locale)
    {
        using var game = NewGame.AtReef(locale, width, height);
        GoHome(game);
        Save("lesson", 1);
        game.Tap("DailyTasks/Button");
        Save("lesson_take", 2);
        game.Tap("Task/Card/Take");
        Save("taken", 0.4);
        Save("lesson_streak", 2);
        // Taps the spot where the object lies, found through PointOf, and not the object by its
        // path as the lines around it do.
        game.Tap(game.PointOf(game.Find("DailyTasksView/Body/Page/Streak")));
        Save("lesson_info", 1.5);
        game.Tap("DailyTasksView/Body/Page/Info");
        Save("info", 1);
        game.Tap("DailyTasksInfoPopup/Body/Page/Continue");
        Save("window", 1);
        game.Tap("DailyTasksView/Body/Close");
        LetFogLift(game);

        // Another day, later in the streak: something is done, and something else half done.
        var tasks = Get<DailyTasksController>();
        // Must come before the lines below, which fill tasks by index: RegenerateTasks runs in it,
        // and the progress has to land on the tasks of the new day.
        GoTo(day: 2);
        tasks.TaskModels[1].AddProgress(1000);
        // Half is taken from the task's own Total, so the picture stays half full when the
        // configured amount changes.
        tasks.TaskModels[2].AddProgress(tasks.TaskModels[2].Record.Total / 2);
        Save("button", 1);
        game.Tap("DailyTasks/Button");
        Save("day3", 1);
        game.Tap("StreakPoint");
        Save("streak", 0.5);
        game.Tap(game.PointOf(game.Find("StreakPoint/Body/Box")));
        Save("streak_last", 0.5);
        game.Seconds(4);
        game.Tap("DailyTasksView/Body/Close");
        game.Seconds(1);
        game.Tap("Merge board");
        game.Seconds(1);
        tasks.TaskModels[3].AddProgress(1000);
        Save("board", 1);
        game.Press(Key.Escape);

        // The last day.
        GoTo(day: 6);
        // The last task is left open, so that its Take button can be tapped in the window below.
        // ToList fixes the set before the loop begins, so closing a task cannot disturb the
        // enumeration.
        foreach (var task in tasks.TaskModels.SkipLast(1).ToList())
        {
            task.AddProgress(1000);
            task.Close();
        }

        game.Seconds(3);
        game.Tap("DailyTasks/Button");
        Save("day7", 1);
        game.Tap("Task/Card/Take");
        Save("box", 2.1);
        Save("reward", 1.5);
        game.Tap("DailyTasksRewardScreen/Body/Take");
        Save("reward_taken", 0.5);
        Save("chest", 4);

        void GoTo(int day)
        {
            // The value counts from zero while the picture names count from one: 2 gives day3 and
            // 6 gives day7. Both numbers are set before the tasks are made anew.
            tasks.DailyTasksRecord.Streak = tasks.DailyTasksRecord.ShownStreak = day;
            tasks.RegenerateTasks();
            game.Seconds(1);
        }

        void Save(string name, double seconds)
        {
            // The wait comes before the picture, so the seconds of calls in a row add up: after
            // the tap on Take, the box is taken at 2.1 seconds and the reward at 3.6.
            game.Seconds(seconds);
            game.SavePicture(Path.Combine(folder, $"daily_{name}_{width}x{height}_{locale}.png"));
        }
    }

    /// <summary>Rows that change places, the box that opens, the mark that moves on, and the note beside the board.</summary>
    public static void SaveMotions(string folder)
    {
        using var game = NewGame.AtReef();
        // Set before GoHome, so home is entered with this value already in place.
        Preferences.Current.Set("TutorialManager.active", 0);
        GoHome(game);
        game.Tap("Settings");
        game.Seconds(1);
        game.Press(Key.Escape);
        LetFogLift(game);
        var tasks = Get<DailyTasksController>();
        tasks.RegenerateTasks();
        foreach (var task in tasks.TaskModels.Take(2))
        {
            task.AddProgress(1000);
        }

        game.Seconds(1);
        game.Tap("DailyTasks/Button");
        game.Seconds(1);
        game.Tap("Task/Card/Take");
        Strip("row", new SKRectI(320, 0, 1290, 840), 40);
        // The tasks still open are picked out before the first is closed; one was already taken
        // for the strip above.
        foreach (var task in tasks.TaskModels.SkipLast(1).Where(task => !task.Record.IsClosed).ToList())
        {
            task.AddProgress(1000);
            task.Close();
        }

        game.Seconds(3);
        game.Tap("Task/Card/Take");
        game.Seconds(1.4);
        Strip("box", new SKRectI(320, 0, 1290, 840), 25);
        game.Seconds(1);
        game.Tap("DailyTasksRewardScreen/Body/Take");
        game.Seconds(3);
        // Ends the interval by code, with no waiting for the next day, and before the window
        // opens, so that the strip has the mark moving on.
        tasks.FinishStreakInterval();
        game.Tap("DailyTasks/Button");
        game.Seconds(0.8);
        Strip("mark", new SKRectI(320, 180, 1290, 360), 40);
        game.Tap("DailyTasksView/Body/Close");
        game.Seconds(1);
        game.Tap("Merge board");
        game.Seconds(1);
        tasks.TaskModels[0].AddProgress(1000);
        Strip("note", new SKRectI(0, 700, 400, 900), 60);

        // The prefix global:: is needed because this local function hides the class of the same
        // name.
        void Strip(string name, SKRectI part, int pictures) =>
            global::Strip.Save(game, Path.Combine(folder, $"daily_motion_{name}.png"), part, pictures);
    }

    private static void GoHome(HeadlessHost game)
    {
        // The level must be raised before the way home, because what opens there depends on it.
        Get<PlayerController>().PlayerRecord.Level = 6;
        NewGame.GoHome(game);
        game.Seconds(3);
    }

    /// <summary>With this level it does so after the first window.</summary>
    private static void LetFogLift(HeadlessHost game) => game.Seconds(12);
}
