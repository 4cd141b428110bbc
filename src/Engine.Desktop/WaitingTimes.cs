using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>Logs how long the player has waited for the title screen and for each scene.</summary>
internal sealed class WaitingTimes
{
    private static readonly long Start = Stopwatch.GetTimestamp();

    private string? _awaited = "";
    private double _title;

    /// <summary>Starts measuring. Must be called when the program starts.</summary>
    public static void Begin() => _ = Start;

    public void For(Scene scene) => _awaited = scene.Name;

    /// <summary>Logs the time if the awaited scene has appeared. Must be called for each new frame on the screen.</summary>
    public void NoteShown()
    {
        if (_awaited is null)
            return;

        var seconds = Stopwatch.GetElapsedTime(Start).TotalSeconds;

        // The title's time is logged later, since the game hasn't set the log level yet.
        if (_title == 0)
            _title = seconds;
        else
            Log.Info($"'{_awaited}' appeared {seconds:F2} s after the start, the title screen after {_title:F2} s");
        _awaited = null;
    }
}
