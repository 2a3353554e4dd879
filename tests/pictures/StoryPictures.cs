/*
 * Plays the real story from its start and saves the first quests as a newcomer meets them. Dialogs
 * are pictured and skipped, and quests are completed by code, which brings on the next dialog.
 * Lessons have to be ended before quests are finished or the board is tapped, since they hold the
 * game until the player acts.
 */
using Core.Localization;
using Driver;
using Game;
using Game.Quests;
using Game.Scenario;

/// <summary>How a newcomer meets the first quests: people talk, a quest comes, and the board has a card for it.</summary>
internal static class StoryPictures
{
    public static void Save(string folder, Locale locale)
    {
        using var game = new HeadlessHost(() =>
        {
            Language.Set(locale);
            GameProgram.Start();
        });
        game.Until(() => game.Services.Question is not null);
        game.Services.Answer(0);
        Read("quest_dialog");
        Show("quest_tooltip", 1.2);
        game.Seconds(4);
        Finish();
        game.Seconds(0.5);
        Read("quest_next");
        Show("quest_item", 1.2);
        game.Seconds(4);
        Finish();
        Read("quest_people");
        Show("quest_delivery", 1.2);
        game.Seconds(4);
        EndLessons();
        game.Tap("Merge board");
        Show("quest_card", 1);
        game.Tap("Home");
        game.Seconds(1);
        game.Tap("Quests/Content/Quest/Button");
        Show("quest_search", 1);

        void Show(string name, double seconds)
        {
            game.Seconds(seconds);
            game.SavePicture(Path.Combine(folder, $"{name}_{locale}.png"));
        }

        void Read(string name)
        {
            // The Skip button marks an open dialog; its picture comes 2.5 seconds later, and the
            // tap clears the way for the next Show.
            game.Until(() => game.TryFind("DialogWindow/Skip") is not null);
            Show(name, 2.5);
            game.Tap("DialogWindow/Skip");
        }

        // They wait for the player's hands.
        void EndLessons()
        {
            // Complete is called until it returns false, with 0.2 seconds after each success for a
            // following lesson to appear.
            while (!Get<ScenarioManager>().Complete())
            {
                game.Seconds(0.2);
            }
        }

        void Finish()
        {
            EndLessons();
            // Loops over a copy, since completing a quest may change the list.
            foreach (var quest in Get<QuestManager>().Quests.ToArray())
            {
                quest.Task!.Complete();
            }
        }
    }
}
