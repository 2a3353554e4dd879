using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Text.Json;
using Xunit.Abstractions;
using Xunit.Sdk;

/// <summary>Runs tests for another process, which asks for them through a <see cref="TestProcess"/>.</summary>
internal static class TestWorker
{
    /// <summary>Works until the other process ends, however it does, or needs no more.</summary>
    [DoesNotReturn]
    public static void Work()
    {
        // Content names classes of the game, which are sought in what is loaded.
        Assembly.Load("Game");

        // What tests write is no report.
        var reports = Console.Out;
        Console.SetOut(TextWriter.Null);
        while (Console.ReadLine() is { } line)
        {
            ThreadPool.QueueUserWorkItem(_ => Run(line, reports));
        }

        Environment.Exit(0);
    }

    // What goes wrong here belongs to no test, so it ends the process.
    private static async void Run(string line, TextWriter reports)
    {
        var tests = JsonSerializer.Deserialize<string[]>(line)!.Select(SerializationHelper.Deserialize<IXunitTestCase>).ToList();
        var type = tests[0].TestMethod.TestClass;
        var silence = new NullMessageSink();
        using var bus = new Reporter(tests, reports);
        using var cancellation = new CancellationTokenSource();
        var runner = new XunitTestClassRunner(
            type, (IReflectionTypeInfo)type.Class, tests, silence, bus, new DefaultTestCaseOrderer(silence), new ExceptionAggregator(),
            cancellation, new Dictionary<Type, object>());
        await runner.RunAsync();
        reports.WriteLine();
    }

    private sealed class Reporter(List<IXunitTestCase> tests, TextWriter reports) : IMessageBus
    {
        public bool QueueMessage(IMessageSinkMessage message)
        {
            if (message is IExecutionMessage about && TestReport.Of(about) is { } report)
            {
                var place = tests.IndexOf((IXunitTestCase)about.TestCases.First());
                reports.WriteLine(JsonSerializer.Serialize(report with { Place = place }));
            }

            return true;
        }

        public void Dispose()
        {
        }
    }
}
