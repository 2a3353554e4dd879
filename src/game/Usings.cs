global using Core.Events;
global using Engine;
global using Engine.Flows;
global using Engine.Injection;
global using Engine.Scenes;
global using static Shared.TaskUtils.TaskExtensions;

// The items that this game knows by name. "ItemConfig" alone is the list of all that a player owns everywhere.
global using PlayerItems = Game.Items.ItemConfig;
