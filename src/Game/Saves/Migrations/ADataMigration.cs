namespace Game.Saves;

/// <summary>A step between two forms of the save file. It is done once, which the preferences remember.</summary>
public abstract class ADataMigration(Preferences preferences, DataFolder folder) : IDataMigration
{
    public const string KEY = "Data.Migration.";

    public abstract Version Version { get; }

    /// <summary>The save before it had a header.</summary>
    protected string LegacyPath { get; } = folder.Combine("gamedata");

    /// <summary>Exists since the save is no longer compressed.</summary>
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
