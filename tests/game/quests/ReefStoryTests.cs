/*
 * Plays the twelve reef quests in order and checks that each leads to the next and pays one
 * reward. For nearly every quest a new host starts on the same folder, so progress has to survive
 * being saved and loaded. PlayUntil moves time on and clears away whatever comes up, Do fulfils
 * the open task by direct changes to the map or the board, and CountRewards counts the payments it
 * hears.
 */
using Core.Common;
using Core.Events;
using Core.Items;
using Driver;
using Game;
using Game.Expedition;
using Game.Expedition.Features.Interaction;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Quests;
using Game.TamselECS;

/// <summary>The reef's story for a player who skips all talk, gets every piece as a present, and leaves after each quest.</summary>
public sealed class ReefStoryTests : IDisposable
{
    /// <summary>
    /// Endings of the asset names in story order; IdOf turns "010" into "P_001PE_Quest010".
    /// </summary>
    private static readonly string[] s_story =
        ["01", "02", "03", "04", "05", "06", "07", "08", "09", "010", "011", "012"];

    /// <summary>
    /// Outlives the single hosts, which is what carries the progress from one game to the next.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("story-test-").FullName;
    private HeadlessHost _game = null!;
    private bool _isListening;
    private int _rewards;

    private static QuestManager Quests => Get<QuestManager>();

    private static IExpeditionModel Place => Get<IExpeditionContext>().Model!;

    public void Dispose()
    {
        _game?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void One_quest_leads_to_the_next_until_the_boat_comes()
    {
        foreach (var name in s_story)
        {
            // The last one asks for nothing: its reward is owed at once.
            if (name != s_story[^1])
            {
                Restart();
            }

            // A quest may be over before it is ever seen active, so either state ends the wait.
            PlayUntil(() => Find(name) is { IsActivated: true } || IsOver(name));
            if (Find(name)?.Task is { Record.Complete: false } task)
            {
                Do(task);
            }

            PlayUntil(() => IsOver(name));
        }

        Assert.Equal(s_story.Length, _rewards);
    }

    private void Restart()
    {
        _game?.Dispose();
        _game = new HeadlessHost(() => GameProgram.Start(), _folder);
        // The new game has a new container that does not know this listener yet, so PlayUntil has
        // to inject it again.
        _isListening = false;
    }

    /// <summary>
    /// Gives false while the container or the quests are still missing, so it can be asked during
    /// loading.
    /// </summary>
    private static bool IsOver(string name) =>
        ContainerContext.Instance.Container?.Find<IQuestProvider>()?.Quests?.FirstOrDefault(quest => quest.Reference.AssetName == IdOf(name)) is { } quest
        && Quests.IsQuestConcluded(quest.Reference);

    [EventHandler(TransactionEvent.COMPLETE)]
    private void CountRewards(Transaction transaction) => _rewards += transaction.Source == QuestConstants.REWARD_SOURCE ? 1 : 0;

    private static T Get<T>()
        where T : class => ContainerContext.Instance.Container!.Get<T>();

    private static QuestModel? Find(string name) =>
        ContainerContext.Instance.Container?.Find<QuestManager>()?.Quests.FirstOrDefault(quest => quest.Reference.AssetName == IdOf(name));

    private static string IdOf(string name) => "P_001PE_Quest" + name;

    /// <summary>
    /// Entities are marked as verified interactions. For an item, an unlocked Driftwood1 makes room
    /// and the wanted piece takes its position; First throws if the board has none.
    /// </summary>
    private static void Do(IQuestTaskModel task)
    {
        if (task is IQuestObjectiveEntity entities)
        {
            foreach (var entity in entities.FindTargets(Place.Map!))
            {
                Get<IEcsController>().GetEntity(entity.InstanceId).Add<InteractionVerified>();
            }
        }
        else if (task is IQuestObjectiveItem item)
        {
            var board = Get<IMergeContext>().Record;
            var twig = board.Board.Values.First(piece => piece.NotLocked() && piece.Reference.AssetName == "Driftwood1");
            board.RemoveItem(twig.Id);
            var piece = new MergeItemRecord(item.ItemReference, twig.Position);
            board.AddItem(piece);
            // The record was changed directly, so the event has to tell listeners about the new
            // piece.
            Get<EventDispatcher>().Dispatch(new MergeItemEvent(MergeItemEvent.UNLOCKED, piece));
        }
    }

    /// <summary>Answers, skips and closes whatever comes up.</summary>
    private void PlayUntil(Func<bool> condition)
    {
        for (var second = 0; !condition(); second++)
        {
            // Each turn lasts one game second, so a stuck story fails after 201 of them and lists
            // where its quests stand.
            if (second > 200)
            {
                var quests = Quests.Quests.Select(quest => $"{quest} {quest.Record.Status} at {quest.StepType}");
                Assert.Fail($"Stuck with {string.Join(", ", quests)}");
            }

            // Injects once per game and as soon as there is a container; a later start could miss
            // rewards, a repeated one could count them twice.
            if (!_isListening && ContainerContext.Instance.Container is { } container)
            {
                container.Inject(this);
                _isListening = true;
            }

            // Handles one thing per turn, questions first, and leaves the rest for the next
            // second.
            if (_game.Services.Question is not null)
            {
                _game.Services.Answer(0);
            }
            else if (_game.TryFind("DialogWindow/Skip") is not null)
            {
                _game.Tap("DialogWindow/Skip");
            }
            else if (_game.TryFind("Continue") is not null)
            {
                _game.Tap("Continue");
            }

            _game.Seconds(1);
        }
    }
}
