using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Lets the gamepad vibrate on Windows. The window library can't do that on any desktop system.</summary>
internal static partial class GamepadMotors
{
    /// <param name="strength">From 0 to 1.</param>
    /// <returns>False if there is no gamepad, or it has no motors.</returns>
    public static bool Set(float strength)
    {
        // Asking the system for a missing gamepad takes too long for a frame, so the window library is asked first.
        if (!Raylib.IsGamepadAvailable(0))
            return false;

        var speed = (ushort)(Math.Clamp(strength, 0, 1) * ushort.MaxValue);
        return SetState(0, new Speeds(speed, speed)) == 0;
    }

    [LibraryImport("xinput1_4.dll", EntryPoint = "XInputSetState")]
    private static partial int SetState(int gamepad, in Speeds speeds);

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Speeds(ushort Left, ushort Right);
}
