namespace Utils;

/// <summary>Placeholder for a watchdog that reports when the program hangs. The developer console can test it.</summary>
public static class AnrWatcher
{
    public static void SetEnable() => Log.Info("[AnrWatcher] SetEnable");

    public static void EmitANR() => Log.Info("[AnrWatcher] EmitANR");
}
