namespace Utils;

/// <summary>Placeholder for a watchdog that reports when the program hangs. The developer console can test it.</summary>
public static class AnrWatcher
{
    public static void SetEnable() => Log.Info("SetEnable");

    public static void EmitANR() => Log.Info("EmitANR");
}
