global using Core.Events;
global using Engine;
global using Engine.Flows;
global using Engine.Injection;
global using Engine.Scenes;
global using static Shared.TaskUtils.TaskExtensions;

// The items that this game knows by name. "ItemConfig" alone is the list of all that a player owns everywhere.
global using PlayerItems = Game.Items.ItemConfig;

// The things that systems work on, not the map's own; and the clock of a window, not that of .NET.
global using Entity = Game.TamselECS.Entity;
global using Timer = Core.UI.Components.Timer;
