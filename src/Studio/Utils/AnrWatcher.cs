namespace Utils;

/// <summary>Where a watcher for a program that hangs would be hooked in; the developer console tries it out.</summary>
public static class AnrWatcher
{
    public static void SetEnable() => Log.Info("SetEnable");

    public static void EmitANR() => Log.Info("EmitANR");
}
