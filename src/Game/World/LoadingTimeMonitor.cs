namespace Game.World;

/// <summary>What takes long between two levels: its name leads to all steps in the log.</summary>
internal static class LoadingTimeMonitor
{
    public static void Note(Clock clock, string step) =>
        Log.Info(FormattableString.Invariant($"{step} : {clock.UnscaledTime:0.00} : {clock.Frame}"));
}
