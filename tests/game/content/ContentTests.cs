/*
 * Checks that ContentCheck finds nothing wrong with the game's real content, and that it does find
 * the faults which the other tests plant in small contents of their own. Such a test writes JSON
 * assets under short names by which they refer to each other, then calls Check, which opens them
 * and returns the faults as lines of text. So small a content lacks much that the game needs and
 * yields other faults, too, so the tests look for certain words instead of comparing the whole
 * list.
 */
using Core.JsonCore;
using Engine.Assets;

public sealed class ContentTests : PlayFixture
{
    /// <summary>
    /// These four are pieces of JSON that the rows of Asking_for_pieces_that_may_run_out_is_a_fault
    /// put together: the first three go into the components of a thing, Wish into the quests of a
    /// place. They have to be constants, because an attribute takes nothing else; an interpolated
    /// string made of constants is still one.
    /// </summary>
    private const string Price = """{ "$type": "InteractionCost", "packs": ["1 Items/Coin"] }""";
    private const string Guide = """{ "$type": "SearchItems", "items": ["Items/Coin"] }""";
    private const string Again = """{ "$type": "MultipleEntity" }""";
    private const string Wish = """{ "reference": "Hoard" }""";

    /// <summary>
    /// Here nothing is written and no error is expected: the store is that of the assembly which
    /// Json belongs to, and a single fault of any kind fails the test. Whoever adds a rule to
    /// ContentCheck has to bring the content in line with it.
    /// </summary>
    [Fact]
    public void The_games_content_has_no_faults()
    {
        Assert.Empty(ContentCheck.Run(() => AssetStore.OfProgram(typeof(Json).Assembly)));
    }

    /// <summary>
    /// The borders belong to the range: 0.5 and 1.5 pass, while 1.6 lies above the upper one and
    /// gives one fault, though 0.9 is fine.
    /// </summary>
    [Theory]
    [InlineData("[0.5, 1.5]", 0)]
    [InlineData("[0.9, 1.6]", 1)]
    public void A_pitch_that_nobody_wants_to_hear_is_a_fault(string pitch, int faults)
    {
        // With two dollar signs, only doubled braces are filled in, so the single ones remain part
        // of the JSON.
        Write("Horn", $$"""{ "$type": "AudioAsset", "pitch": {{pitch}} }""");

        // The key in the JSON is 'pitch', but the fault speaks of '_pitch'. Both the name and the
        // range must be in the same line to count.
        Assert.Equal(faults, Check().Count(fault => fault.Contains("_pitch") && fault.Contains("[0.5:1.5]")));
    }

    /// <summary>
    /// The same reaction stands on the same map thing in both rows, so the action alone makes the
    /// difference: SetSpriteColor finds a target there, SetGraphicColor doesn't.
    /// </summary>
    [Theory]
    [InlineData("SetSpriteColor", 0)]
    [InlineData("SetGraphicColor", 1)]
    public void An_action_for_the_canvas_is_a_fault_of_a_thing_of_the_map(string action, int faults)
    {
        Write("Hut", $$"""{ "$type": "EntityView", "entityConfig": {}, "components": [{ "$type": "TapReaction", "action": { "$type": "{{action}}" } }] }""");

        Assert.Equal(faults, Check().Count(fault => fault.Contains(action + " has no target")));
    }

    [Fact]
    public void A_name_that_nobody_wrote_is_a_fault()
    {
        Write("Ghost", """{ "$type": "Item", "name": "item.ghost" }""");

        // The line ends with the asset's name, a colon and the fault, so this also proves that the
        // fault is put down to Ghost and not to another asset.
        Assert.Contains(Check(), fault => fault.EndsWith("Ghost: _name 'item.ghost' has no text"));
    }

    /// <summary>
    /// Each row holds the JSON of one asset, which is written as 'Tested', and after it one or more
    /// texts that the faults must contain. Some rows count on that name, as in 'no location has the
    /// quest Tested', others on the neighbours that the method writes: Twins, words, Quest and
    /// Things. The row with the ground of 'wss', 'ws' and 'wss' shows how exact the texts are: row
    /// 2 has 2 letters, the others have 3. The last row is an empty object, and its faults are
    /// about assets that nobody wrote.
    /// </summary>
    [Theory]
    [InlineData("""{ "$type": "LocationConfigMap" }""", "_homeLocation is empty, but needed")]
    [InlineData("""{ "$type": "HomeLocationConfig", "id": "H" }""", "_mergeBoardConfig is empty, but needed")]
    [InlineData("""{ "$type": "LevelBalanceConfig" }""", "_levelConfigs is empty, but needed")]
    [InlineData("""{ "$type": "LevelBalanceConfig", "levelConfigs": [{ "experience": -1 }] }""", "_experience -1 lies below 0")]
    [InlineData("""{ "$type": "MergeFactoryRecipe", "duration": -5 }""", "_duration -5 lies below 0")]
    [InlineData("""{ "$type": "LootboxGlobalConfig", "settings": [{ "amountItems": 3 }] }""", "_items is empty, but needed")]
    [InlineData("""{ "$type": "LootboxGlobalConfig", "settings": [{ "items": [{ "weight": 0 }] }] }""", "has no weight above 0")]
    [InlineData("""{ "$type": "MergeBoardConfig", "mergeChains": ["Twins"] }""", "Coin is there twice in its chain")]
    [InlineData("""{ "$type": "MergeBoardConfig", "layout": ["~s"], "pieces": { "s": { "components": [{ "$type": "FactoryItemComponent" }] } } }""", "'~s' that can't lie under fog")]
    [InlineData("""{ "$type": "MergeBoardConfig", "layout": ["~s"], "pieces": { "s": { "components": [{ "$type": "RestrictedItemComponent", "levelRequired": 2 }] } } }""", "use a net")]
    [InlineData("""{ "$type": "Core.Items.ItemConfig", "initialItems": [{ "$type": "ConsumablePack", "reference": "Items/Stranger", "amount": 1 }] }""", "gives Stranger, which no list of items has")]
    [InlineData("""{ "$type": "LocalizationConfig", "localizations": [{ "locale": "EN", "asset": "words" }] }""", "'twice' is there twice", "'open' has a parameter that doesn't end")]
    [InlineData("""{ "$type": "IslandView", "ground": ["wsx"] }""", "unknown letter 'x'")]
    [InlineData("""{ "$type": "IslandView", "ground": ["wss", "ws", "wss"] }""", "row 2 of the ground has 2 letters, the others have 3")]
    [InlineData("""{ "$type": "IslandView", "ground": ["ws", "ss"], "layers": [{ "flags": "Advertisement", "cells": ["x"] }, { "cells": ["XX", ".."] }] }""", "the layer Advertisement should be drawn in 2 rows of 2 cells", "the layer None marks no cell with an 'x'")]
    [InlineData("""{ "$type": "EntityView", "entityConfig": {}, "size": [2, 1], "passabilityMap": ["x"], "sortingLine": [[-3, 0], [1, 0]] }""", "the passabilityMap should be drawn in 1 rows of 2 cells", "the sortingLine leaves the cells")]
    [InlineData("""{ "$type": "EntityView", "entityConfig": {}, "components": [{ "$type": "TapReaction", "action": { "$type": "PlayEngineLegacyAnimation" } }] }""", "AnimationClip is empty, but needed")]
    [InlineData("""{ "$type": "EntityView", "entityConfig": {}, "components": [{ "$type": "TapReaction", "action": { "$type": "SetRendererMaterial", "material": "Gold" } }] }""", "'Gold' is none of Light, Grey")]
    [InlineData("""{ "$type": "ScenarioData", "scenarioSteps": [{ "$type": "PointToUiScenarioStepData", "anchor": "Nowhere" }] }""", "nothing ends the step PointToUi", "no anchor 'Nowhere'")]
    [InlineData("""{ "$type": "ScenarioData", "scenarioSteps": [{ "$type": "WaitPopupOpenScenarioStepData", "popupType": "Nothing" }] }""", "no window 'Nothing'")]
    [InlineData("""{ "$type": "ScenarioData", "scenarioSteps": [{ "$type": "HasTutorialKeyScenarioStepData", "tutorialKey": "never" }] }""", "nothing saves the key 'never'")]
    [InlineData("""{ "$type": "TutorialStepConfig", "trigger": { "$type": "StartTutorialByPrevKeyTrigger", "tutorialKey": "late" }, "scenarioData": {} }""", "nothing saves the key 'late'", "no location has the lesson Tested")]
    [InlineData("""{ "$type": "TutorialScriptDescriptor", "config": { "$type": "FarmContent17TutorialConfig", "reference": "Quest" } }""", "no location has the lesson Tested")]
    [InlineData("""{ "$type": "ScenarioData", "scenarioSteps": [{ "$type": "WaitChangeStateScenarioStateData", "stateNameType": "Limbo" }] }""", "no game state 'Limbo'")]
    [InlineData("""{ "$type": "ScenarioData", "scenarioSteps": [{ "$type": "WaitEntityDestroyScenarioStepData", "tagSelector": "Yeti" }] }""", "no thing of any map has the tags Yeti")]
    [InlineData("""{ "$type": "QuestConfig", "task": { "$type": "LocationCompleteTaskConfig", "location": "Limbo" } }""", "no location has the quest Tested", "no location 'Limbo'")]
    [InlineData("""{ "$type": "ExpeditionAssetsConfig", "quests": [{ "reference": "Quest", "requirements": [{ "$type": "RequirementQuestConcluded", "reference": "Quest", "value": true }] }] }""", "the quest Quest can never begin")]
    [InlineData("""{ "$type": "QuestConfig", "task": { "$type": "ItemAddedTaskConfig", "reference": "Items/Coin" } }""", "_count 0 lies below 1")]
    [InlineData("""{ "$type": "QuestConfig", "task": { "$type": "TutorialTaskConfig", "selector": "Yeti" } }""", "no thing of any map has the tags Yeti")]
    [InlineData("""{ "$type": "Dialog", "entries": [{ "$type": "Speaker", "states": [{ "index": -1 }] }, { "$type": "Speech", "index": 4 }] }""", "_index -1 lies outside [0:3]", "_index 4 lies outside [0:3]", "_key is empty, but needed")]
    [InlineData("""{ "$type": "DailyTasksConfig", "streaksEndHour": 24 }""", "_streaksEndHour 24 lies outside [0:23]")]
    [InlineData("""{ "$type": "MergeBoardConfig", "mergeChains": ["Twins"], "layout": ["#c"], "pieces": { "c": { "reference": "Items/Coin" } } }""", "no location has a price for Coin")]
    [InlineData("""{ "$type": "MergeBoardConfig", "mergeChains": [{ "title": "chain.ghosts" }] }""", "_title 'chain.ghosts' has no text", "_stages is empty, but needed")]
    [InlineData("""[{ "$type": "CraftRecipe", "$name": "Tea", "id": "Tea" }, { "$type": "CraftRecipe", "$name": "Soup", "id": "Tea" }]""", "another recipe has the id 'Tea', too")]
    [InlineData("""{ "$type": "CraftRecipe", "id": "Stew", "cost": ["1 Items/Coin", "1 Items/Hat", "1 Items/Energy", "1 Items/Stranger"] }""", "the recipe Stew needs 4 kinds of things")]
    [InlineData("""{ "$type": "TutorialScriptDescriptor", "config": { "$type": "LootboxProductionTutorialConfig", "desiredRecipe": { "id": "Barrel" }, "workshopEntity": { "components": [{ "$type": "CraftStation", "recipes": [{ "id": "Tea" }] }] } } }""", "Barrel must be the last recipe")]
    [InlineData("""{ "$type": "EntityView", "entityConfig": { "components": [{ "$type": "HarvestableGenerator" }] } }""", "_cost is empty, but needed", "needs the behaviour HarvestableBehaviour")]
    [InlineData("""{ "$type": "EntityView", "entityConfig": { "components": [{ "$type": "IsBuilding" }, { "$type": "Upgradable" }] } }""", "needs the behaviour Building", "the building's window never opens")]
    [InlineData("""{ "$type": "EntityConfig", "components": [{ "$type": "ResourceExchanger" }, { "$type": "ProductionBuilding" }] }""", ": Cost is empty, but needed", ": MainProduct is empty, but needed")]
    [InlineData("""{ "$type": "BankConfig" }""", "There is no tab 'coin', which the game opens")]
    [InlineData("""{ "$type": "BankConfig", "data": [{ "id": "hats", "items": [{ "$type": "BankProductItem", "id": "hat", "productID": "hat" }], "unfoldedBank": [{ "bundles": ["cap"] }] }] }""", "The last FoldedBankData of the tab 'hats' isn't for everybody", "The tab 'hats' has no 'cap'", "Nobody sells what 'hat' offers", "'hat' gives nothing")]
    [InlineData("""{ "$type": "BankConfig", "data": [{ "items": [{ "$type": "BankConsumableItem", "id": "hat", "type": "Custom", "sale": "Moar" }, { "$type": "BankConsumableItem", "id": "cap", "type": "Moar", "bundleAsset": "UI/Bank/LargeTile" }] }] }""", "'hat' promises more", "'hat' needs a 'bundleAsset'", "'cap' needs a 'bundleAsset'", "'cap' can't be the tile that unfolds")]
    [InlineData("""{ "$type": "ExpeditionAssetsConfig", "content": "Things" }""", "Things.json: Could not convert string to integer: two. Path '_entities[0].InstanceId', line 1")]
    [InlineData("{}", "There is no asset 'Common/Configs/LevelBalanceConfig'", "There is no asset 'Common/Configs/SwarmsConfig'")]
    public void What_would_break_the_game_is_a_fault(string config, params string[] faults)
    {
        // Coin is both the first and the second stage, which the row with the chain Twins and no
        // layout expects as 'Coin is there twice in its chain'.
        Write("Twins", """{ "$type": "MergeChainConfig", "stages": [["Items/Coin", 1], ["Items/Coin", 2]] }""");
        // Two faults for the row that names 'words' as its English text: the key 'twice' has two
        // lines, and the brace after 'open =' is never closed.
        WriteText("words", "twice = one\ntwice = two\nopen = {0 coins");
        // An empty quest that other rows refer to. One of them makes its own conclusion a
        // requirement for it, so that it can never begin.
        Write("Quest", """{ "$type": "QuestConfig" }""");
        // The InstanceId is a word where a number is needed. The row that takes Things as its
        // content expects the reader's own message with the path '_entities[0].InstanceId'.
        Write("Things", """{ "_entities": [{ "InstanceId": "two" }] }""");
        Write("Tested", config);

        var found = Check();
        // Every expected text must be part of some line, in any order. Further lines don't matter,
        // so a row stays valid when the check learns to find more.
        Assert.All(faults, fault => Assert.Contains(found, line => line.Contains(fault)));
    }

    /// <summary>
    /// Mint and Cave share one plan, but only Mint's board has the chain with the coin. What is
    /// fine in one place is thus a fault in the other, and the check has to look at each place with
    /// its own board.
    /// </summary>
    [Fact]
    public void Asking_for_a_piece_of_another_places_board_is_a_fault()
    {
        Write("Coins", """{ "$type": "MergeChainConfig", "stages": [["Items/Coin", 1]] }""");
        Write("Rich", """{ "$type": "MergeBoardConfig", "mergeChains": ["Coins"] }""");
        Write("Poor", """{ "$type": "MergeBoardConfig" }""");
        Write("Hoard", """{ "$type": "QuestConfig", "task": { "$type": "ItemCountTaskConfig", "reference": "Items/Coin", "count": 1 } }""");
        Write("Gate", """{ "$type": "EntityView", "entityConfig": { "$type": "EntityConfig", "components": [{ "$type": "InteractionReward", "loot": [{ "pack": { "$type": "ConsumablePack", "reference": "Items/Coin", "amount": 1 } }] }] } }""");
        Write("Things", """{ "_entities": [{ "InstanceId": 1, "Asset": "Gate", "Position": "1;1" }] }""");
        Write("Plan", """{ "$type": "MergeExpeditionAssetsConfig", "content": "Things", "quests": [{ "reference": "Hoard" }] }""");
        Write("Mint", """{ "$type": "MergeExpeditionConfig", "id": "Mint", "mergeBoardConfig": "Rich", "assetsConfig": "Plan" }""");
        Write("Cave", """{ "$type": "MergeExpeditionConfig", "id": "Cave", "mergeBoardConfig": "Poor", "assetsConfig": "Plan" }""");

        // The plan names the coin twice, in the quest Hoard and in the loot of Gate, hence 2 for
        // Cave.
        Assert.Equal(2, Check().Count(fault => fault.EndsWith("the board of Cave never has Coin")));
    }

    /// <summary>
    /// A place asks for coins by a price on its gate or by the quest in Wish, and the fault goes
    /// away only when something can go on yielding them. Guide alone leaves the fault, Guide with
    /// Again removes it. A ResourceGenerator with 3 charges leaves it, the same one without a
    /// number of charges doesn't. A recipe of the board's factory or a bonus item is enough, too.
    /// The chain that every board here has is not, as the first row shows.
    /// </summary>
    [Theory]
    [InlineData(Price, 1)]
    [InlineData($"{Price}, {Guide}", 1)]
    [InlineData($"{Price}, {Guide}, {Again}", 0)]
    [InlineData("", 1, Wish)]
    [InlineData(Guide, 1, Wish)]
    [InlineData($"{Guide}, {Again}", 0, Wish)]
    [InlineData("""{ "$type": "ResourceGenerator", "item": "Items/Coin", "generationTime": 5, "charges": 3 }""", 1, Wish)]
    [InlineData("""{ "$type": "ResourceGenerator", "item": "Items/Coin", "generationTime": 5 }""", 0, Wish)]
    [InlineData("", 0, Wish, """, "factories": [{ "recipes": [{ "$type": "MergeFactoryRecipe", "result": "Items/Coin" }] }]""")]
    [InlineData("", 0, Wish, """, "bonusItemsConfig": { "$type": "MergeBonusItemsConfig", "maxedItemBonusItems": ["Items/Coin"] }""")]
    public void Asking_for_pieces_that_may_run_out_is_a_fault(string components, int faults, string quests = "", string board = "")
    {
        // Written in every case, but a part of the place only where a row passes Wish, which puts
        // it among the quests of Plan.
        Write("Hoard", """{ "$type": "QuestConfig", "task": { "$type": "ItemCountTaskConfig", "reference": "Items/Coin", "count": 1 } }""");
        Write("Coins", """{ "$type": "MergeChainConfig", "stages": [["Items/Coin", 1]] }""");
        // The text in 'board' follows the closed list of chains directly, so it has to bring its
        // own comma at the front; left empty, the JSON is still whole.
        Write("Rich", $$"""{ "$type": "MergeBoardConfig", "mergeChains": ["Coins"]{{board}} }""");
        Write("Toll", $$"""{ "$type": "EntityConfig", "components": [{{components}}] }""");
        Write("Gate", """{ "$type": "EntityView", "entityConfig": "Toll" }""");
        Write("Things", """{ "_entities": [{ "InstanceId": 1, "Asset": "Gate", "Position": "1;1" }] }""");
        Write("Plan", $$"""{ "$type": "MergeExpeditionAssetsConfig", "content": "Things", "quests": [{{quests}}] }""");
        Write("Cave", """{ "$type": "MergeExpeditionConfig", "id": "Cave", "mergeBoardConfig": "Rich", "assetsConfig": "Plan" }""");

        Assert.Equal(faults, Check().Count(fault => fault.Contains("Cave asks for Coin")));
    }

    /// <summary>
    /// Four lessons of one place, each with something that can't happen there. The plan has no
    /// quests and the board no chains, so neither Journey nor a coin ever comes to Cave, although
    /// Journey exists as an asset.
    /// </summary>
    [Fact]
    public void A_lesson_that_waits_for_what_its_place_never_has_is_a_fault()
    {
        Write("Journey", """{ "$type": "QuestConfig" }""");
        Write("First", Lesson("""{ "$type": "FarmContent17TutorialConfig", "reference": "Journey" }"""));
        // Second waits for Third and Third for Second, so neither can be the first to end. Second
        // refers to Third before that is written, which works because the content is opened only
        // in Check.
        Write("Second", Lesson("""{ "$type": "FarmContent18TutorialConfig", "reference": "Third" }"""));
        Write("Third", Lesson("""{ "$type": "MergeFactoryTutorial2Config", "reference": "Second", "factoryItem": "Items/Coin" }"""));
        // This one is a TutorialStepConfig and not a script, so it doesn't go through Lesson and
        // stands in the list 'tutorials'. It has two faults: the coin that the board lacks and the
        // key 'late' that nothing saves.
        Write("Fourth", """{ "$type": "TutorialStepConfig", "trigger": { "$type": "WaitMergeItemsCountTrigger", "itemReferences": ["Items/Coin"], "tutorialKey": "late" }, "scenarioData": {} }""");
        Write("Lessons", """{ "$type": "TutorialConfig", "tutorialScripts": ["First", "Second", "Third"], "tutorials": ["Fourth"] }""");
        Write("Plan", """{ "$type": "MergeExpeditionAssetsConfig", "tutorialConfig": "Lessons" }""");
        Write("Board", """{ "$type": "MergeBoardConfig" }""");
        Write("Cave", """{ "$type": "MergeExpeditionConfig", "id": "Cave", "mergeBoardConfig": "Board", "assetsConfig": "Plan" }""");

        var found = Check();
        Assert.Contains(found, fault => fault.EndsWith("First: Cave never has the quest Journey"));
        Assert.Contains(found, fault => fault.EndsWith("Third: the board of Cave never has Coin"));
        Assert.Contains(found, fault => fault.EndsWith("Fourth: the board of Cave never has Coin"));
        Assert.Contains(found, fault => fault.EndsWith("nothing saves the key 'late'"));
        // The two are Second and Third, which wait for each other. First can't be passed either,
        // but it waits for a quest and not for a lesson, so it doesn't count here.
        Assert.Equal(2, found.Count(fault => fault.EndsWith("waits for one that nobody can pass")));

        // The config is put in as it is, without quotes, so it must be a whole JSON object and not
        // the name of an asset.
        static string Lesson(string config) => $$"""{ "$type": "TutorialScriptDescriptor", "config": {{config}} }""";
    }

    /// <summary>
    /// Call it after the last Write, since it opens what has been written up to then. The result
    /// holds the faults of the whole content, not only those of the tested asset, so callers have
    /// to pick theirs.
    /// </summary>
    private IReadOnlyList<string> Check()
    {
        // All that is missing beside the tested file.
        ExpectError("");
        // Opening happens inside the function that is handed over, so that it runs under
        // ContentCheck.Run like the rest of the check. The store is read only after OpenContent,
        // for Run has to get the one that is current once the written files are open.
        return ContentCheck.Run(() =>
        {
            OpenContent();
            return AssetStore.Current;
        });
    }
}
