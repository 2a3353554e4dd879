global using Engine;
global using Xunit;
global using static Driver.HeadlessHost;

[assembly: TestFramework(nameof(SharedTests), "Game.Tests")]
