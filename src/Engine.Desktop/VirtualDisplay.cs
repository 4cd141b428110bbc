using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>A screen in memory, for Linux machines that have none. It ends with the last window on it.</summary>
internal static partial class VirtualDisplay
{
    public static bool IsRunning { get; private set; }

    /// <summary>Starts it and points this process to it, if no display can be reached.</summary>
    /// <exception cref="WindowException">With a sentence for the player.</exception>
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
            // The server writes the number of its display once it can be used, and closes the line if it gives up.
            var number = server.StandardOutput.ReadLine();
            if (!int.TryParse(number, CultureInfo.InvariantCulture, out var display))
                throw new WindowException("There is no display, and the virtual one (Xvfb) didn't start.");
            SoftwareDrawing.SetVariable("DISPLAY", $":{display}", 1);
            IsRunning = true;
            Console.WriteLine($"There is no display, so the game draws on a virtual one (:{display}).");
        }
        catch (System.ComponentModel.Win32Exception)
        {
            throw new WindowException("There is no display and no Xvfb to make a virtual one; install xvfb.");
        }
    }

    private static bool HasDisplay()
    {
        try
        {
            // Stays open until the process ends: some displays start anew when their last client leaves them, and would
            // turn away the window that comes right after.
            return OpenDisplay(null) != 0;
        }
        catch (DllNotFoundException)
        {
            throw new WindowException("The window can't be opened without libX11; install libx11-6.");
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    internal static partial nint OpenDisplay(string? name);
}
