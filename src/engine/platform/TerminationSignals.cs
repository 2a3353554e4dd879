using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Turns Ctrl+C and the system's wish to end the process into an orderly <see cref="Application.Quit"/>, and holds the
/// system off until that is done.
/// </summary>
internal sealed class TerminationSignals : IDisposable
{
    // A game that hangs must still be possible to end.
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);

    private readonly ManualResetEventSlim _done = new();
    private readonly PosixSignalRegistration[] _registrations;

    public TerminationSignals()
    {
        _registrations = Array.ConvertAll(
            [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP],
            signal => PosixSignalRegistration.Create(signal, context =>
            {
                Application.Current.Quit();
                context.Cancel = _done.Wait(s_patience);
            }));
    }

    public void Dispose()
    {
        _done.Set();
        foreach (var registration in _registrations)
        {
            registration.Dispose();
        }
    }
}
