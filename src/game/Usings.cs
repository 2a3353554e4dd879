global using Core.Events;
global using Engine;
global using Engine.Flows;
global using Engine.Injection;
global using Engine.Scenes;
global using static Shared.TaskUtils.TaskExtensions;
