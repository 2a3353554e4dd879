using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

// The loop, the clock and the scenes are one for the whole process, as in the game.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

/// <summary>
/// Several processes can share the tests: each class is run by the one that comes to it first. They meet in the folder
/// that SHARED_TESTS names; without it, a process runs them all.
/// </summary>
public sealed class SharedTests(IMessageSink messages) : XunitTestFramework(messages)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(assembly, sources, messages)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> tests, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            using var runner = new Runner(TestAssembly, tests, DiagnosticMessageSink, results, options);
            await runner.RunAsync();
        }
    }

    private sealed class Runner(
        ITestAssembly assembly, IEnumerable<IXunitTestCase> tests, IMessageSink messages, IMessageSink results,
        ITestFrameworkExecutionOptions options)
        : XunitTestAssemblyRunner(assembly, tests, messages, results, options)
    {
        private readonly string? _meetingPlace = Environment.GetEnvironmentVariable("SHARED_TESTS");

        protected override Task<RunSummary> RunTestCollectionAsync(
            IMessageBus bus, ITestCollection testClass, IEnumerable<IXunitTestCase> tests, CancellationTokenSource cancellation) =>
            _meetingPlace is null || TryTake($"{_meetingPlace}/{GetType().Assembly.GetName().Name}, {testClass.DisplayName}")
                ? base.RunTestCollectionAsync(bus, testClass, tests, cancellation)
                : Task.FromResult(new RunSummary());

        private static bool TryTake(string mark)
        {
            try
            {
                using var file = File.Open(mark, FileMode.CreateNew);
                return true;
            }
            catch (IOException) when (File.Exists(mark))
            {
                return false;
            }
        }
    }
}
