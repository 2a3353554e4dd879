/*
 * Takes pictures of the order board by playing through it in a new game at home. SaveCards adds
 * quests step by step and saves the cards beside the merge board; Save walks one long path from
 * the map through the board's windows to the merge board. Each tap relies on the screen that the
 * step before left open, so steps can't be moved or dropped alone. Both mark the board entity with
 * InteractionVerified before anything else. Their local helpers let game time pass, which the
 * screens need to settle.
 */
using System.Numerics;
using Core.Items;
using Core.Localization;
using Engine.Drawing;
using Game.Expedition;
using Game.Expedition.Features.Interaction;
using Game.OrderBoard.Controller;
using Game.Quests;
using Game.TamselECS;

/// <summary>The order board at home: on the map, in its window and beside the merge board.</summary>
internal static class Orders
{
    /// <summary>
    /// The id under which the entity controller finds the order board; both methods look it up
    /// after the game has come home.
    /// </summary>
    public const int Board = 15;

    /// <summary>As many cards beside the merge board as the story brings at once, and one more.</summary>
    public static void SaveCards(string folder, int width, int height, Locale locale)
    {
        using var game = NewGame.AtHome(locale, width, height);
        Get<IEcsController>().GetEntity(Board).Add<InteractionVerified>();
        Add("Cottage", """ "$type": "EntityExistTaskConfig", "selector": "Cottage2", "searchSelector": "Cottage1", "icon": "map/objects/cottage_2" """);
        Add("Lens", """ "$type": "RecipeCraftedTaskConfig", "recipe": "Crafting/Recipes/ReefLens", "icon": "items/reef_lens" """);
        Save("five");
        Add("Barrel", """ "$type": "RecipeCraftedTaskConfig", "recipe": "Crafting/Recipes/Barrel", "icon": "items/lootbox" """);
        Save("six");

        void Add(string quest, string task)
        {
            // With two dollar signs only {{task}} is filled in, and single braces stay as JSON
            // text. The task comes without its own braces, since count, name and rewards are added
            // to the same object.
            Story.Add(quest, $$""" "task": { {{task}}, "count": 1, "name": "ui.ok", "rewards": ["25 Experience"] } """);
            Get<QuestManager>().SetDirty();
            game.Seconds(4);
        }

        void Save(string name)
        {
            // The way goes to the merge board and back, so the next Add starts from home again.
            game.Tap("Merge board");
            game.Seconds(1.5);
            game.SavePicture(Path.Combine(folder, $"cards_{name}_{width}x{height}_{locale}.png"));
            game.Tap("Home");
            game.Seconds(1);
        }
    }

    public static void Save(string folder, Locale locale, int width = 1600, int height = 900)
    {
        using var game = NewGame.AtHome(locale, width, height);

        // As the story does it later.
        Get<IEcsController>().GetEntity(Board).Add<InteractionVerified>();
        game.Seconds(4);
        var orders = Get<OrderBoardController>();
        Give(0);
        Save("map", 1);
        var board = Get<IExpeditionContext>().Model!.Map!.Entities.First(entity => entity.EntityConfig.Id == "M_001ML_Orders_02");
        // The board on the map has no name to tap here, so its world position, with 0.6 added to
        // Y, is turned into pixels by the camera.
        game.Tap(Vector2.Transform(new Vector2(board.WorldPosition.X, board.WorldPosition.Y + 0.6f), Camera.Main!.View.ToPixels));
        Save("window", 1.5);
        game.Tap("Button/Buy/Price");
        Save("buy", 1);
        game.Tap("BuyConfirmationPopup/Body/Close");
        game.Seconds(1);
        game.Tap("Body/Page/Info");
        Save("info", 1);
        game.Tap("OrderBoardInfoView/Body/Page/Continue");
        game.Seconds(1);
        game.Tap("StreakStep");
        Save("tier", 0.5);
        game.Tap("Button/Give");
        Save("given", 0.3);
        game.Seconds(3);
        game.Tap("OrderBoardView/Body/Close");
        Give(0);
        // The streak is set by hand, which spares giving more orders before the box and the reward
        // can be pictured.
        orders.OrderBoardRecord.StreakOrdersCount = 2;
        game.Tap("OrderTooltip/Paper");
        game.Seconds(1);
        game.Tap("Button/Give");
        Save("box", 2.1);
        // Waits add up: the box is taken 2.1 seconds after the tap on Give, the reward 2 seconds
        // later, so 4.1 after it.
        Save("reward", 2);
        game.Tap("OrdersRewardScreen/Body/Take");
        Save("taken", 0.5);
        game.Seconds(3);
        Save("next", 0);
        game.Tap("OrderBoardView/Body/Close");
        Give(1);
        game.Tap("Merge board");
        Save("board", 1.5);
        game.Tap("Tasks/Content/Orders/Order/Button/Give");
        Save("board_given", 1);

        void Give(int order)
        {
            // Only puts the items that the order asks for into the player's hands. The order
            // itself is handed over later by a tap on its Give button.
            Get<ItemManager>().Apply(new Transaction(orders.Orders[order].ItemRequirements, TransactionSource.ADMIN));
            game.Seconds(1);
        }

        void Save(string name, double seconds)
        {
            game.Seconds(seconds);
            game.SavePicture(Path.Combine(folder, $"orders_{name}_{width}x{height}_{locale}.png"));
        }
    }
}
