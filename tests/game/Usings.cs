global using Engine;
global using Xunit;

[assembly: TestFramework(nameof(SharedTests), "Game.Tests")]
