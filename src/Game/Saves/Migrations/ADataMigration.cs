namespace Game.Saves;

/// <summary>
/// Base class for migrations to another format of the save file. Each is run only once, which is stored in the preferences.
/// </summary>
public abstract class ADataMigration(Preferences preferences, DataFolder dataFolder) : IDataMigration
{
    public const string KEY = "Data.Migration.";

    public abstract Version Version { get; }

    /// <summary>Path of the save file in versions in which it had no header.</summary>
    protected string LegacyPath { get; } = dataFolder.Combine("gamedata");

    protected string LegacyBackupPath => LegacyPath + ".bak";

    /// <summary>Path of the file with the version, which only exists if the save isn't compressed.</summary>
    protected string LegacyVersionPath => LegacyPath + ".version";

    protected bool HasLegacyVersion => File.Exists(LegacyVersionPath) || File.Exists(LegacyVersionPath + ".bak");

    public void Apply()
    {
        var key = KEY + Version;
        if (preferences.Has(key))
            return;

        Migrate();
        preferences.Set(key, 1);
    }

    protected abstract void Migrate();
}
