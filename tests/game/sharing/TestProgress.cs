using Xunit.Abstractions;

/// <summary>Says now and then how many of the tests have run. Only a terminal shows it.</summary>
internal sealed class TestProgress(IMessageSink next, int count) : LongLivedMarshalByRefObject, IMessageSink
{
    private const int Step = 100;

    private int _ended;

    public bool OnMessage(IMessageSinkMessage message)
    {
        if (message is ITestCaseFinished && ++_ended % Step == 0)
        {
            Console.WriteLine($"{_ended} of {count} tests have run.");
        }

        return next.OnMessage(message);
    }
}
