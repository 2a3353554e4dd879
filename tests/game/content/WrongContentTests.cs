/// <summary>
/// Mistakes that authors make in the game's content, and what they are told. All are made at once, since checking the whole
/// content takes seconds: so each stands where no other one is in its way.
/// </summary>
public sealed class WrongContentTests(WrongContent content) : IClassFixture<WrongContent>
{
    /// <summary>
    /// A file, what stands there, what an author writes instead, and the fault, of which "…" leaves out a part. A new file has
    /// nothing yet.
    /// </summary>
    public static TheoryData<string, string, string, string> Rows { get; } = new()
    {
        { "Admin/Dialogs.json", """name": "keeper""", """name": "keepr""", "Admin/Dialogs.json(…: there is no portrait of 'keepr' for 'base'" },
        { "Admin/Dialogs.json", """state": "happy""", """state": "hapy""", "Admin/Dialogs.json(…: there is no portrait of 'crab' for 'hapy'" },
        { "Expeditions/P_002MM/Dialogs.json", """index": 1, "key": "dialog.P_002MM_Quest02_A.2""", """index": 2, "key": "dialog.P_002MM_Quest02_A.2""", "Expeditions/P_002MM/Dialogs.json(…: nobody stands in place 2, where this is said" },
        { "Common/Configs/CharacterDatabase.json", """id": "gull""", """id": "goose""", "Common/Configs/CharacterDatabase.json(…: _id 'character.goose' has no text" },
        { "Common/Flying.json", """effectKey": "ItemsTrailFly""", """effectKey": "TileTutorial""", "Common/Flying.json(…: there is no effect 'TileTutorial' in the EffectSettings" },

        { "Expeditions/P_001PE/Tutorials.json", """WaitMergeItemCreateScenarioStepData", "reference": "Common/Items/Driftwood2""", """WaitMergeItemCreateScenarioStepData", "reference": "Common/Items/Pots2""", "Expeditions/P_001PE/Tutorials.json(…: the board of P_001PE never has Pots2" },
        { "Expeditions/P_001PE/Tutorials.json", """WaitMergeItemCreateScenarioStepData", "reference": "Common/Items/Driftwood3",""", """WaitMergeItemCreateScenarioStepData",""", "Expeditions/P_001PE/Tutorials.json(…: the step names no item" },
        { "Expeditions/P_001PE/Tutorials.json", """tutorialSignalKeyStep": "P_001PE_Quest012_T01""", """tutorialSignalKeyStep": "Quest012""", "Expeditions/P_001PE/Tutorials.json(…: nothing gives the signal 'Quest012'" },

        { "Expeditions/P_002MM/Quests.json", """selector": "Hole""", """selector": "Wreck""", "Expeditions/P_002MM/Quests.json(…: no thing of P_002MM has the tags Wreck" },
        { "Expeditions/P_001PE/Quests.json", """selector": "FirstWood", "count": 3""", """selector": "FirstWood", "count": 7""", "Expeditions/P_001PE/Quests.json(…: P_001PE has 6 of these things at most, not 7" },
        { "Expeditions/P_002MM/Quests.json", """selector": "Gloom", "count": 3""", """selector": "Gloom", "count": 4""", "Expeditions/P_002MM/Quests.json(…: P_002MM has 3 of these things at most, not 4" },
        { "Expeditions/P_001PE/Quests.json", """mayStay": 3""", """mayStay": 2""", "Expeditions/P_001PE/Quests.json(…: P_001PE has 7 of these things: 4 are to go, so 3 may stay, not 2" },
        { "Expeditions/P_002MM/Quests.json", """selector": "Thicket""", """selector": "MothTree""", "Expeditions/P_002MM/Quests.json(…: P_002MM_MothTree is to go, but stays however often it is used" },
        { "Expeditions/P_001PE/Quests.json", """, "subject": "Sunken" }""", """ }""", "Expeditions/P_001PE/Quests.json(…: P_001PE_Sunken may be gone before people speak of it: make it the subject of the talk, or let it wait for the quest" },
        { "Expeditions/P_002MM/Quests.json", """name": "quest.P_002MM_QuestS1""", """name": "quest.P_001PE_Quest01""", "Expeditions/P_002MM/Quests.json(…: _name 'quest.P_001PE_Quest01' has a text on P_001PE, but none on P_002MM" },
        { "Expeditions/M_001ML/Lessons.json", "M_001ML/Blueprints/M_001ML_PorchChest", "P_002MM/Blueprints/P_002MM_Chest", "Expeditions/M_001ML/Lessons.json(…: the map of M_001ML never has P_002MM_Chest" },
        { "Locations/P_002MM_Board.json", """["Common/Items/TeaTin", "Common/Items/Teas1""", """["Common/Items/TeaTin", "Common/Items/Pots1""", "…/P_002MM_Board: Pots1 can only be merged on Assets/GameAssets/Locations/M_001ML_Board" },
        { "Common/Configs/LocationConfigMap.json", """, "Locations/P_002MM""", """, "Locations/P_001PE""", "Expeditions/M_001ML/Quests.json(…: there is no location 'P_002MM' in the LocationConfigMap" },
        { "Expeditions/M_001ML/Quests.json", """LocationUnlockStepConfig", "location": "P_002MM""", """LocationUnlockStepConfig", "location": "P_001PE""", "Expeditions/M_001ML/Quests.json(…: P_002MM can stay in the fog: no quest has a LocationUnlockStepConfig for it" },
        { "Expeditions/P_001PE/Quests.json", """{ "$type": "LocationCompleteStepConfig" }""", "", "Expeditions/M_001ML/Quests.json(…: P_001PE never ends: its last quest needs a LocationCompleteStepConfig" },
        { "Locations/P_002MM_Assets.json", """ "tutorialConfig": "Expeditions/P_002MM/Tutorials/All",""", "", "…/BoosterScissorsTutorial: no location has the lesson BoosterScissorsTutorial" },
        { "Locations/M_001ML.json", """ "localizationConfig": "Locations/M_001ML_Texts",""", "", "…/M_001ML_Texts: no location has these texts as its localizationConfig" },

        { "Expeditions/P_002MM/Blueprints.json", "G_000SH_Keeper", "G_000SH_Carpenter", "…/P_002MM_Assets: the work on P_002MM_Reeds is never done: the map has no G_000SH_Carpenter" },
        { "Expeditions/P_002MM/Views.json", """behaviour": { "$type": "Obstacle", "obstacleType": "Grass" }""", """behaviour": null""", "…/P_002MM_Reeds P_002MM_Reeds: it has a price, but nobody can tap it: give it a behaviour, such as an Obstacle" },
        { "Expeditions/M_001ML/Views.json", """Ready": "map/objects/wheat_2""", """Redy": "map/objects/wheat_2""", "…/M_001ML_Wheat M_001ML_Wheat: it never has the state 'Redy', but NotReady, Ready" },
        { "Expeditions/M_001ML/Blueprints.json", """descriptionValue": "quest.M_001ML_Quest10""", """descriptionValue": "quest.Quest10""", "Expeditions/M_001ML/Blueprints.json(…: DescriptionValue 'quest.Quest10' has no text" },
        { "Expeditions/M_001ML/Content.json", """G_000SH_SafeZone", "Position": "11;11""", """G_000SH_SafeZone", "Position": "0;0""", "…/M_001ML_Assets: nobody gets anywhere: there is no safe zone on which people can stand" },
        { "Expeditions/P_002MM/Views.json", """trackingAxialOffset": [4, -2]""", """trackingAxialOffset": [0, -2]""", "…/P_002MM_Assets: G_000SH_Cloud 3 lifts at once: nothing on the cells that it watches has to be cleared" },

        { "Common/Audio.json", """WindowHide",""", """WindowHide", "volume": 70,""", "…/WindowHide: _volume 70 lies outside [0:1]" },
        { "Expeditions/P_002MM/Blueprints.json", """["6 Experience"]""", """[{ "pack": "6 Experience", "probability": 20 }]""", "Expeditions/P_002MM/Blueprints.json(…: _probability 20 lies outside [0:1]" },
        { "Common/Configs/ActionQueueConfig.json", """state": "CoreState""", """state": "Corestate""", "…/ActionQueueConfig: there are no groups for CoreState: no quest, lesson or window would ever come there" },
        { "Common/Configs/ViewRequirements.json", """{ "$type": "GameTutorialCompleted", "tutorialKey": "P_001PE_Quest010_T01", "value": true }""", """{ "$type": "RequirementAND" }""", "Common/Configs/ViewRequirements.json(…: _and is empty, but needed" },
        { "Common/Configs/ViewRequirements.json", """{ "$type": "GameTutorialCompleted", "tutorialKey": "P_001PE_Quest02", "value": true }""", """{ "$type": "RequirementOR" }""", "Common/Configs/ViewRequirements.json(…: _or is empty, but needed" },
        { "Locations/P_002MM.json", """rewardChestItems":""", """rechargeables": [{ "item": "Common/Items/Energy", "interval": 9, "maximum": 9 }], "rewardChestItems":""", "Locations/P_002MM.json(…: Energy refills everywhere by another rule, so this one is ignored" },
        { "texts/moonmoth_marsh/en.txt", "item.moths.2 =", "item.shells.2 = Slug\nitem.moths.2 =", "EN: 'item.shells.2' is 'Slug' in P_002MM_Texts, but '…' in P_001PE_Texts" },

        { "Expeditions/P_002MM/Content.json", """_entities": [""", """_entities": [{ "InstanceId": 901, "Asset": "Expeditions/M_001ML/Views/M_001ML_Zone_2", "Position": "9;9" },""", "…/P_002MM_Assets: M_001ML_Zone_2 does nothing on P_002MM: it only works at home" },
        { "Expeditions/M_001ML/Blueprints.json", """ "requirements": [{ "$type": "RequirementLevelReached", "level": 5, "value": true }],""", "", "Expeditions/M_001ML/Blueprints.json(…: Requirements is empty, but needed" },
        { "Expeditions/M_001ML/Blueprints.json", """{ "$type": "BuildingItemsValue" },""", "", "…: BuildingGrades and BuildingItemsValue need each other" },
        { "Expeditions/M_001ML/Blueprints.json", """{ "$type": "BuildingGrades" }""", """{ "$type": "BuildingGrades", "items": [{ "requiredPoints": 3 }, { "requiredPoints": 9 }] }""", "…: it has 3 levels, the one before the first grade among them, and needs bonuses for each" },
        { "Expeditions/M_001ML/Blueprints.json", """ "cost": ["2 Pots2"],""", "", "Expeditions/M_001ML/Blueprints.json(…: Cost is empty, but needed" },
        { "Expeditions/M_001ML/Blueprints.json", """, "result": ["4 Pots1"]""", "", "Expeditions/M_001ML/Blueprints.json(…: Result is empty, but needed" },
        { "Expeditions/P_002MM/Blueprints.json", """, "tagSelector": { "$type": "TagSelector", "include": ["Cobwebs"] }""", "", "Expeditions/P_002MM/Blueprints.json(…: _tagSelector is empty, but needed" },
        { "Expeditions/Shared/Views.json", """, "animParam": [{ "$type": "AnimInt", "name": "animation", "value": 3 }]""", "", "Expeditions/Shared/Views.json(…: _animParam is empty, but needed" },
        { "Common/Bush.json", "", """{ "$type": "EntityView", "picture": "map/objects/bush" }""", "…/Bush: _entityConfig is empty, but needed" },

        { "Locations/P_002MM_Board.json", """layout": [""", """factories": [{ "factoryItem": "Common/Items/Factory" }], "layout": [""", "…/P_002MM_Board: Factory belongs to Assets/GameAssets/Locations/M_001ML_Board already" },
        { "Locations/M_001ML_Board.json", """factories": [""", """factories": [{ "factoryItem": "Common/Items/Lootbox" },""", "…/M_001ML_Board: Lootbox is a lootbox, so it can neither be merged nor make anything" },
        { "Expeditions/M_001ML/Blueprints.json", """{ "$type": "IsBuilding", "type": "Orders" }""", """{ "$type": "IsBuilding", "type": "Order" }""", "…: it becomes a building of the type 'Orders', which knows nothing of what 'Order' was given" },
        { "Locations/M_001ML_Board.json", """[{ "$type": "StorageItemComponent", "contentItem": "Common/Items/Pots1", "amount": 6 }]""", "[]", "…/M_001ML_Board: the layout has a piece '…' that is a storage, but has no StorageItemComponent with what it holds" },
        { "Locations/M_001ML_Board.json", """levelRequired": 2""", """levelRequired": 200""", "Locations/M_001ML_Board.json(…: nobody ever reaches level 200: the last one is 21" },
        { "Merge/Recipes/PaintedVase.json", """["2 Pots3", "1 Pots4"]""", """["1 Pots1"]""", "…/M_001ML_Board: PaintedVase is never made: all that it needs goes into a recipe before it" },
        { "Locations/P_003GR.json", "", """{ "$type": "ExpeditionLocationConfig", "id": "P_002MM" }""", "…/P_003GR: another location has the id 'P_002MM', too" },
        { "Crafting/Recipes.json", """["2 Bakes2"]""", """["2 Bakes2", "1 Bakes2"]""", "…: it costs Bakes2 twice: write one pack with all of them" },
        { "Expeditions/P_001PE/Blueprints.json", "4 Coin", "4 Net", "Expeditions/P_001PE/Blueprints.json(…: Net belongs to nobody: no board, no location and no list of items has it" },
        { "Expeditions/M_001ML/Lessons.json", """["1 Garden3"]""", """["1 Star"]""", "Expeditions/M_001ML/Lessons.json(…: Star is ordered, but has no chain or no price at home" },
        { "Meta/Configs/OrderBoardConfig.json", """numberOfItemTypes": [2, 3]""", """numberOfItemTypes": [2, 7]""", "…/OrderBoardConfig: Hard orders can't ask for 7 things that are worth [6:11] together" },
        { "Merge/Boosters.json", """ "item": "Common/Items/Scissors",""", "", "Merge/Boosters.json(…: _item is empty, but needed" },
        { "Merge/Boosters.json", """ "purchasePrice": 60,""", "", "Merge/Boosters.json(…: _purchasePrice 0 lies below 1" },
        { "Merge/Boosters.json", """purchaseAmount": 3""", """purchaseAmount": 0""", "Merge/Boosters.json(…: _purchaseAmount 0 lies below 1" },
        { "Common/Configs/BankConfig.json", """ "packContentContainer": "UI/Bank/Meals",""", "", "Common/Configs/BankConfig.json(…: The tab 'energy' has small tiles, but no 'packContentContainer' in which they are seen" },
        { "Common/Configs/BankConfig.json", """ "price": "60 Coin",""", "", "Common/Configs/BankConfig.json(…: 'feast' has no price" },

        { "Expeditions/M_001ML/Tutorials.json", """[{ "$type": "SaveTutorialKeyScenarioStepData", "tutorialKey": "MergeFactoryTutorialCompleted" }""", """[{ "$type": "ScenarioStepParallelGroupData", "finishType": "WhenAll" }, { "$type": "SaveTutorialKeyScenarioStepData", "tutorialKey": "MergeFactoryTutorialCompleted" }""", "…/KilnPassed: nothing ends the step ParallelGroup" },
        { "Expeditions/P_001PE/Dialogs.json", """$name": "P_001PE_Quest02_A",""", """$name": "P_001PE_Quest02_A", "preferences": { "$type": "DialogPreferences", "viewAsset": "UI/Dialogs/Paper" },""", "Expeditions/P_001PE/Dialogs.json(…: there is no window 'UI/Dialogs/Paper'" },
        { "Common/Legend.json", "", """{ "$type": "Dialog", "entries": [{ "$type": "Speech", "key": "item.coin", "state": "sad" }] }""", "Common/Legend.json(…: nobody stands in place 0, where this is said" },

        { "Locations/P_001PE_Map.json", "...wwssggp", "...wwssgg", "…/P_001PE_Map: row 9 of the ground has 23 letters, the others have 24" },
        { "Locations/Isles.json", """{ "$type": "IsleIcon", "$name": "PearlReef",""", """{ "$name": "PearlReef",""", "Locations/Isles.json(3): a config begins with \"$type\"." },
        { "pictures/ui/emotion_notes.png", "", "?", "ui/emotion_notes.png is left out, since emotion_notes.svg has the same name." },

        { "pictures/pictures.json", "ui/frame_focus", "ui/frame_fokus", "pictures/pictures.json: there is no picture 'ui/frame_fokus'" },
        { "pictures/pictures.json", "[40, 30, 40, 34]", "[40, 30, 40]", "pictures/pictures.json: 'ui/button_*' needs 2 numbers for a pivot and 4 for a border" },
        { "pictures/pictures.json", "_down#prop", "_down#porp", "pictures/pictures.json: there is no picture 'map/characters/*_down#porp'" },
        { "pictures/ui/emotion_notes.svg", "</svg>", "", "pictures/ui/emotion_notes: it can't be drawn: …" },
        { "pictures/ui/isle_next.svg", "viewBox=", "viewBox", "Assets/GameAssets/pictures/ui/isle_next can't be loaded: …" },
        { "pictures/items/coin.png", "", "", "items/coin.png is left out, since coin.svg has the same name." },
        { "Locations/P_002MM_Map.json", "cccccccwwwwwwwwwww......", "cccccccwwwwwwwwwww.....", "…/P_002MM_Map: row 3 of the ground has 23 letters, the others have 24" },
        { "Common/Hats.json", "", """[{ "$name": "Cap" }, { "$type": "Dialog", "$name": "Hat" }]""", "Common/Hats.json(1): a config begins with \"$type\"." },
        { "texts/moonmoth_marsh/de.txt", "Hohes Gras", "Hohes Gr\uFFFDs", "DE: 'quest.P_002MM_QuestS1' has letters that can't be read: save the file as UTF-8" },
    };

    [Theory]
    [MemberData(nameof(Rows))]
    public void Authors_are_told(string file, string right, string wrong, string fault)
    {
        var parts = fault.Split('…');
        Assert.True(
            content.Faults.Any(line => line.StartsWith(parts[0], StringComparison.Ordinal) && line.EndsWith(parts[^1], StringComparison.Ordinal)),
            $"Nobody says that {file} has {wrong} in place of {right}, but:\n{string.Join('\n', content.Faults)}");
    }

    [Theory]
    [InlineData("pictures/ui/emotion_notes: it can't be drawn")]
    [InlineData("Assets/GameAssets/pictures/ui/isle_next can't be loaded")]
    public void A_broken_drawing_is_named_before_what_is_made_with_one(string fault) =>
        Assert.InRange(FindFirst(fault), 0, FindFirst("Assets/GameAssets/UI/Map/ExpeditionIcon: "));

    private int FindFirst(string fault) => content.Faults.ToList().FindIndex(line => line.StartsWith(fault, StringComparison.Ordinal));
}
