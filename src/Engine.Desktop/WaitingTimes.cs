using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>Tells in the log how long the player has waited for the title and for each scene.</summary>
internal sealed class WaitingTimes
{
    private static readonly long Start = Stopwatch.GetTimestamp();

    private string? _awaited = "";
    private double _title;

    /// <summary>Called as the program begins.</summary>
    public static void Begin() => _ = Start;

    public void For(Scene scene) => _awaited = scene.Name;

    /// <summary>A new picture is on the screen.</summary>
    public void NoteShown()
    {
        if (_awaited is null)
            return;
        var seconds = Stopwatch.GetElapsedTime(Start).TotalSeconds;
        // The title isn't told at once: the game hasn't said yet how much it wants to hear.
        if (_title == 0)
            _title = seconds;
        else
            Log.Info($"{_awaited} is shown after {seconds:F2} s, the title was after {_title:F2} s");
        _awaited = null;
    }
}
