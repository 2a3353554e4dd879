global using Engine;
global using Engine.Flows;
global using Engine.Scenes;
global using Xunit;

[assembly: TestFramework(nameof(SharedTests), "Engine.Tests")]
