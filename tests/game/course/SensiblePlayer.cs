using System.Numerics;
using Core.Common;
using Core.Items;
using Core.UI.Components.Window;
using Driver;
using Engine.Drawing;
using Engine.Input;
using Game.Expedition;
using Game.Meta;
using Game.Quests;

/// <summary>
/// Plays as a sensible person would: listens to people, does what hands show, and otherwise sees to the first quest of the
/// list. Each deed is a tap or a drag.
/// </summary>
internal sealed partial class SensiblePlayer(HeadlessHost game)
{
    private const int Memory = 12;

    private readonly Queue<string> _thoughts = [];
    private int _idle;

    /// <summary>What the player was about to do lately, for messages.</summary>
    public string Thoughts => string.Join(", ", _thoughts);

    private static IExpeditionContext Context => Get<IExpeditionContext>();

    /// <summary>The quest that the player would see to now, if there is one.</summary>
    public static QuestModel? Quest => Find<QuestManager>()?.Quests
        .Where(quest => quest.Task is { Record.Complete: false })
        .OrderBy(quest => quest.Type)
        .ThenBy(quest => quest.Task!.Config.Priority)
        .FirstOrDefault();

    /// <summary>One deed, and a moment to look what it does.</summary>
    public void Act()
    {
        if (Find<QuestManager>() is null || game.TryFind("JumpScreen") is not null)
        {
            Think("travel");
        }
        else if (!Listen() && !CloseWindow() && !Obey())
        {
            if (Quest?.Task is { } task)
            {
                SeeTo(task);
            }
            else if (!CloseBoard())
            {
                // Nobody wants anything here. Perhaps they do at home.
                Think("wait for the next quest");
                if (_idle++ > Patience && Merge.Config is not HomeLocationConfig)
                {
                    _idle = 0;
                    Travel("Home");
                }
            }
        }

        game.Seconds(0.5);
    }

    private static T Get<T>()
        where T : class => ContainerContext.Instance.Container!.Get<T>();

    private static T? Find<T>()
        where T : class => ContainerContext.Instance.Container?.Find<T>();

    private static int Count(ItemReference item) => Get<ItemManager>().Get<ConsumablePack>(item).Amount;

    private static Vector2 ToScreen(Vector3 point) => Vector2.Transform(new Vector2(point.X, point.Y), Camera.Main!.View.ToPixels);

    private void Think(string thought)
    {
        _thoughts.Enqueue(thought);
        if (_thoughts.Count > Memory)
        {
            _thoughts.Dequeue();
        }
    }

    private bool Listen()
    {
        if (game.TryFind("Stage/Box/Text") is null)
        {
            return false;
        }

        Think("listen");
        game.Press(Key.Escape);
        return true;
    }

    private bool CloseWindow()
    {
        if (!Get<WindowManager>().HasActive || IsShownSomething)
        {
            return false;
        }

        Think("close a window");
        game.Press(Key.Escape);
        return true;
    }

    private void SeeTo(IQuestTaskModel task)
    {
        switch (task)
        {
            case IQuestObjectiveEntity entity when entity.FindTargets(Context.Model!.Map!) is { Count: > 0 } things:
                Use(things);
                break;
            case IQuestObjectiveLocation place:
                Travel(place.LocationId);
                break;
            case IQuestObjectiveItem item:
                Obtain(item.ItemReference, ((IQuestObjectiveCount)task).TargetCount);
                break;
        }
    }
}
