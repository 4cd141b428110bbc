using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Detects when the system asks the program to end, for example at a logout or with Ctrl+C. The game then saves and ends as
/// if its window had been closed.
/// </summary>
internal sealed class EndSignals : IDisposable
{
    private static readonly PosixSignal[] Signals = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];

    private readonly PosixSignalRegistration[] _registrations;
    private volatile bool _isEndRequested;

    public EndSignals() =>
        _registrations = Array.ConvertAll(Signals, signal => PosixSignalRegistration.Create(signal, OnSignal));

    public bool IsEndRequested => _isEndRequested;

    public void Dispose()
    {
        foreach (var registration in _registrations)
            registration.Dispose();
    }

    private void OnSignal(PosixSignalContext context)
    {
        context.Cancel = true;
        _isEndRequested = true;
    }
}
