using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Tells the player why the program ends. On Windows a game has no console of its own: the message goes to the console that
/// started it or, if there is none, to a message box. On Linux, another program has to show the box.
/// </summary>
internal static partial class FatalErrorMessage
{
    private const int ParentProcess = -1;
    private const uint ErrorIcon = 0x10;

    /// <summary>Programs that show a message, with their options. Most desktops have at least one of them.</summary>
    private static readonly string[][] LinuxMessageBoxes =
        [["zenity", "--error", "--no-markup", "--text"], ["kdialog", "--error"], ["xmessage", "-center"], ["notify-send"]];

    private static bool _hasConsole = true;

    /// <summary>Connects the program to the console that started it. Must be called before the first output.</summary>
    public static void ConnectToConsole() => _hasConsole = !OperatingSystem.IsWindows() || AttachConsole(ParentProcess);

    /// <param name="isWatched">False for headless runs, which a message box would block.</param>
    public static void Show(string text, bool isWatched)
    {
        Console.Error.WriteLine(text);
        if (!isWatched)
            return;

        if (!_hasConsole)
            MessageBox(0, text, AppDomain.CurrentDomain.FriendlyName, ErrorIcon);

        // A game that was started from the desktop has no terminal to read from or write to.
        if (OperatingSystem.IsLinux() && Console.IsInputRedirected && Console.IsErrorRedirected)
            ShowLinuxMessageBox(text);
    }

    private static void ShowLinuxMessageBox(string text)
    {
        foreach (var box in LinuxMessageBoxes)
        {
            if (TryStart([.. box, text]))
                return;
        }
    }

    /// <returns>False if the program isn't installed.</returns>
    private static bool TryStart(string[] command)
    {
        try
        {
            Process.Start(command[0], command[1..]);
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string caption, uint type);
}
