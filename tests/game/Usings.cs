global using Engine;
global using Xunit;
global using static Driver.HeadlessHost;
