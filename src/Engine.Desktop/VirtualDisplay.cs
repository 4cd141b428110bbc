using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>A virtual screen (Xvfb) for Linux machines without a display. It ends when its last window is closed.</summary>
internal static partial class VirtualDisplay
{
    public static bool IsRunning { get; private set; }

    /// <summary>Starts a virtual screen for this process if there is no display.</summary>
    /// <exception cref="WindowException">There is no way to open a window. The message is for the player.</exception>
    public static void StartIfNeeded(Vector2 size)
    {
        if (!OperatingSystem.IsLinux() || HasDisplay())
            return;

        var start = new ProcessStartInfo("Xvfb")
        {
            ArgumentList =
            {
                "-displayfd", "1", "-terminate", "-nolisten", "tcp",
                "-screen", "0", FormattableString.Invariant($"{(int)size.X}x{(int)size.Y}x24"),
            },
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            using var server = Process.Start(start)!;

            // The server writes the number of its display as soon as it is ready, and closes the output if it fails.
            var number = server.StandardOutput.ReadLine();
            if (!int.TryParse(number, CultureInfo.InvariantCulture, out var display))
                throw new WindowException("There is no display, and the virtual display (Xvfb) didn't start.");

            SoftwareDrawing.SetVariable("DISPLAY", $":{display}", overwrite: 1);
            IsRunning = true;
            Console.WriteLine($"There is no display, so the game uses a virtual one (:{display}).");
        }
        catch (System.ComponentModel.Win32Exception)
        {
            throw new WindowException("There is no display. Install the package xvfb to use a virtual one.");
        }
    }

    private static bool HasDisplay()
    {
        try
        {
            // The connection stays open until the process ends: some displays restart when their last client disconnects,
            // and would reject the window that is opened next.
            return OpenDisplay(null) != 0;
        }
        catch (DllNotFoundException)
        {
            throw new WindowException("The window can't be opened without libX11; install the package libx11-6.");
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    internal static partial nint OpenDisplay(string? name);
}
