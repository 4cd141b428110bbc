using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Hears when the system wants the program to end: at a logout, or with Ctrl+C. The game then ends as if its window had
/// been closed, and saves.
/// </summary>
internal sealed class EndSignals : IDisposable
{
    private readonly PosixSignalRegistration[] _registrations;
    private volatile bool _haveCome;

    public EndSignals() => _registrations =
        [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }
            .Select(signal => PosixSignalRegistration.Create(signal, Take))];

    public bool HaveCome => _haveCome;

    public void Dispose()
    {
        foreach (var registration in _registrations)
            registration.Dispose();
    }

    private void Take(PosixSignalContext context)
    {
        context.Cancel = true;
        _haveCome = true;
    }
}
