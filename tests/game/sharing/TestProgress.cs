using Xunit.Abstractions;

/// <summary>Says now and then how many of the tests have run. Only a terminal shows it.</summary>
internal sealed class TestProgress(IMessageSink next, int count) : LongLivedMarshalByRefObject, IMessageSink
{
    private const int Step = 100;

    // Some give several results.
    private readonly HashSet<ITestCase> _ended = [];

    public bool OnMessage(IMessageSinkMessage message)
    {
        if (message is ITestCaseFinished end && _ended.Add(end.TestCase) && _ended.Count % Step == 0)
        {
            Console.WriteLine($"{_ended.Count} of {count} tests have run.");
        }

        return next.OnMessage(message);
    }
}
