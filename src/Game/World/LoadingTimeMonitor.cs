namespace Game.World;

/// <summary>Logs the time of each step while levels are loading.</summary>
internal static class LoadingTimeMonitor
{
    public static void Note(Clock clock, string step) =>
        Log.Info(FormattableString.Invariant($"{step} : {clock.UnscaledTime:0.00} : {clock.Frame}"));
}
