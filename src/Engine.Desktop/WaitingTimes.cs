using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>Logs when the title screen and each scene have appeared, in seconds since the start of the program.</summary>
internal sealed class WaitingTimes
{
    private static readonly long Start = Stopwatch.GetTimestamp();

    /// <summary>Name of the scene; empty for the title screen, and null if none is awaited.</summary>
    private string? _awaitedScene = "";

    private double _titleSeconds;

    /// <summary>
    /// Starts measuring, since the first use of this class sets <see cref="Start"/>. Must be called when the program starts.
    /// </summary>
    public static void Begin() => _ = Start;

    public void AwaitScene(Scene scene) => _awaitedScene = scene.Name;

    /// <summary>Logs the time if the awaited scene has appeared. Must be called for each new frame on the screen.</summary>
    public void NoteShown()
    {
        if (_awaitedScene is null)
            return;

        var seconds = Stopwatch.GetElapsedTime(Start).TotalSeconds;

        // The title's time is logged later, since the game hasn't set the log level yet.
        if (_titleSeconds == 0)
            _titleSeconds = seconds;
        else
            Log.Info($"'{_awaitedScene}' appeared {seconds:F2} s after the start, the title screen after {_titleSeconds:F2} s");
        _awaitedScene = null;
    }
}
