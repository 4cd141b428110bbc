using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Keeps the computer and its display awake while the player uses a gamepad on Windows. The system itself only notices the
/// keyboard and the mouse.
/// </summary>
internal static partial class IdleSleep
{
    private const uint SystemRequired = 1;
    private const uint DisplayRequired = 2;

    /// <summary>Restarts the times after which the system switches the display off and goes to sleep.</summary>
    public static void Postpone() => _ = SetThreadExecutionState(SystemRequired | DisplayRequired);

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);
}
