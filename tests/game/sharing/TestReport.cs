using Xunit.Abstractions;
using Xunit.Sdk;

/// <summary>What became of a test, on its way from one process to another.</summary>
internal sealed record TestReport(string Name, decimal Time = 0, string Output = "", string? SkipReason = null, TestReport.Fault? Failure = null)
{
    /// <summary>Which of the tests that the process was given.</summary>
    public int Place { get; init; }

    public RunSummary Summary => new()
    {
        Total = 1,
        Failed = Failure is null ? 0 : 1,
        Skipped = SkipReason is null ? 0 : 1,
        Time = Time,
    };

    /// <summary>Reads what is said of a test's end, or of a fault beside the tests; null if it is about anything else.</summary>
    public static TestReport? Of(IExecutionMessage message) => message switch
    {
        ITestResultMessage end => new(end.Test.DisplayName, end.ExecutionTime, end.Output, (end as ITestSkipped)?.Reason, Fault.Of(end)),
        IFailureInformation => new(message.TestCases.First().DisplayName, Failure: Fault.Of(message)),
        _ => null,
    };

    /// <summary>Says the same of the test as this process knows it.</summary>
    public IEnumerable<IMessageSinkMessage> ToMessages(IXunitTestCase testCase)
    {
        var test = new XunitTest(testCase, Name);
        return
        [
            new TestCaseStarting(testCase),
            new TestStarting(test),
            this switch
            {
                { Failure: { } fault } => new TestFailed(test, Time, Output, fault.Types, fault.Messages, fault.Traces, fault.Parents),
                { SkipReason: { } reason } => new TestSkipped(test, reason),
                _ => new TestPassed(test, Time, Output),
            },
            new TestFinished(test, Time, Output),
            new TestCaseFinished(testCase, Summary.Time, Summary.Total, Summary.Failed, Summary.Skipped),
        ];
    }

    /// <summary>Exceptions, each with the place of the one that it was in.</summary>
    public sealed record Fault(string?[] Types, string[] Messages, string?[] Traces, int[] Parents)
    {
        public static Fault? Of(object message) => message is IFailureInformation fault
            ? new(fault.ExceptionTypes, fault.Messages, fault.StackTraces, fault.ExceptionParentIndices)
            : null;
    }
}
