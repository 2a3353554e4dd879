using System.Diagnostics;
using System.Text.Json;
using Xunit.Sdk;

/// <summary>
/// A process of its own for some of the tests. It reads a line for each batch of them, and writes one for each
/// <see cref="TestReport"/> and an empty one when the batch is done. <see cref="TestWorker"/> is what it does.
/// </summary>
internal sealed class TestProcess : IDisposable
{
    private readonly Process _process;
    private readonly Task<string> _lastWords;

    public TestProcess()
    {
        var start = Program.Prepare(Program.RunTests);
        (start.RedirectStandardInput, start.RedirectStandardError) = (true, true);
        _process = Process.Start(start)!;
        _lastWords = _process.StandardError.ReadToEndAsync();
    }

    public bool HasDied { get; private set; }

    /// <summary>
    /// Has tests of one class run. Each has a report at the end: if the process dies of one, that and those after it have failed.
    /// </summary>
    public IEnumerable<TestReport> Run(IReadOnlyList<IXunitTestCase> tests)
    {
        var silent = Enumerable.Range(0, tests.Count).ToHashSet();
        try
        {
            _process.StandardInput.WriteLine(JsonSerializer.Serialize(tests.Select(SerializationHelper.Serialize)));
        }
        catch (IOException)
        {
            // It has died of what the tests before have left behind. Then there is nothing to read either.
        }

        while (_process.StandardOutput.ReadLine() is { } line)
        {
            if (line.Length == 0)
            {
                yield break;
            }

            var report = JsonSerializer.Deserialize<TestReport>(line)!;
            silent.Remove(report.Place);
            yield return report;
        }

        HasDied = true;
        var words = $"The process that ran this test has died. {_lastWords.GetAwaiter().GetResult()}";
        foreach (var place in silent.DefaultIfEmpty(tests.Count - 1))
        {
            yield return new TestReport(tests[place].DisplayName, Failure: new([null], [words], [null], [-1])) { Place = place };
        }
    }

    public void Dispose()
    {
        _process.StandardInput.Dispose();
        _process.Dispose();
    }
}
