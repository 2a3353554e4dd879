using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

// The loop, the clock and the scenes are one for the whole process, as in the game.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework(nameof(SharedTests), "Game.Tests")]

/// <summary>
/// Shares the tests among as many processes as there are processors: whichever is free gets the next one. The process that was
/// asked for the tests only hands them out, and tells what became of them.
/// </summary>
public sealed class SharedTests(IMessageSink messages) : XunitTestFramework(messages)
{
    /// <summary>The trait of tests that take so long that they begin before all others.</summary>
    public const string Length = nameof(Length);

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(assembly, sources, messages)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> tests, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            using var runner = new Runner(TestAssembly, tests, DiagnosticMessageSink, new TestProgress(results, tests.Count()), options);
            await runner.RunAsync();
        }
    }

    private sealed class Runner(
        ITestAssembly assembly, IEnumerable<IXunitTestCase> tests, IMessageSink messages, IMessageSink results,
        ITestFrameworkExecutionOptions options)
        : XunitTestAssemblyRunner(assembly, tests, messages, results, options)
    {
        // Whoever debugs, or looks at the window, wants one process that plays one test after the other.
        private static bool IsWatched => Debugger.IsAttached || Environment.GetEnvironmentVariable("MOUSE") is not null;

        protected override async Task<RunSummary> RunTestCollectionsAsync(IMessageBus bus, CancellationTokenSource cancellation)
        {
            var batches = TestCases.OrderByDescending(test => test.Traits.ContainsKey(Length)).GroupBy(GetBatch, (_, batch) => batch.ToList());
            var waiting = new ConcurrentQueue<List<IXunitTestCase>>(batches);
            var processes = Math.Min(waiting.Count, ExecutionOptions.MaxParallelThreadsOrDefault());
            if (processes < 2 || IsWatched)
            {
                return await base.RunTestCollectionsAsync(bus, cancellation);
            }

            var summary = new RunSummary();
            await Task.WhenAll(Enumerable.Range(0, processes).Select(_ => Task.Run(RunWaiting)));
            return summary;

            void RunWaiting()
            {
                // One that dies is followed by another.
                while (!waiting.IsEmpty && !cancellation.IsCancellationRequested)
                {
                    using var process = new TestProcess();
                    while (!process.HasDied && !cancellation.IsCancellationRequested && waiting.TryDequeue(out var batch))
                    {
                        foreach (var report in process.Run(batch))
                        {
                            Tell(report, batch[report.Place]);
                        }
                    }
                }
            }

            void Tell(TestReport report, IXunitTestCase test)
            {
                lock (summary)
                {
                    summary.Aggregate(report.Summary);
                }

                if (!report.ToMessages(test).All(bus.QueueMessage))
                {
                    cancellation.Cancel();
                }
            }
        }

        // What a class prepares for all its tests would else be prepared for each.
        private static object GetBatch(IXunitTestCase test)
        {
            var type = test.TestMethod.TestClass.Class.ToRuntimeType();
            return type.GetInterfaces().Any(part => part.IsConstructedGenericType && part.GetGenericTypeDefinition() == typeof(IClassFixture<>))
                ? type
                : test;
        }
    }
}
