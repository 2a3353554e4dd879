global using Engine;
global using Engine.Flows;
global using Engine.Scenes;
global using Xunit;

// The loop, the clock and the scenes are one for the whole process, as in the game.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
