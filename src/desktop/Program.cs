/*
 * Reads the arguments, then either checks the content or runs the game in a window; wrong
 * arguments print the help and give exit code 2.
 */
using Core.Common;
using Engine.Assets;
using Engine.Platform;
using Game;

CommandLine commandLine;
try
{
    commandLine = CommandLine.Read(args);
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message}\n\n{CommandLine.Help}");
    return 2;
}

if (commandLine.ChecksContent)
{
    return ContentCheck.Report(Console.Out, typeof(Constants).Assembly);
}

Constants.Admin = commandLine.IsAdmin;
return WindowHost.Run(commandLine.Host, GameProgram.Prepare, () => GameProgram.Start(commandLine.Scene));
