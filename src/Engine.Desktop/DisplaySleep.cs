using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Keeps the display on while the player uses a gamepad on Windows. The system itself only notices the keyboard and the
/// mouse.
/// </summary>
internal static partial class DisplaySleep
{
    private const uint DisplayRequired = 2;

    /// <summary>Restarts the time after which the system switches the display off.</summary>
    public static void Postpone() => _ = SetThreadExecutionState(DisplayRequired);

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);
}
