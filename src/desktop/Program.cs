using Engine.Platform;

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

return WindowHost.Run(commandLine.Host, () => { });
