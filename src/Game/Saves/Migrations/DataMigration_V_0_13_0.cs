using Dao;

namespace Game.Saves;

/// <summary>Converts base64 text to binary data with the version in a header.</summary>
public sealed class DataMigration_V_0_13_0(Preferences preferences, DataFolder folder)
    : ADataMigration(preferences, folder)
{
    private readonly string _path = folder.Combine(GameDataDao.FileName);

    public override Version Version { get; } = new(0, 13, 0);

    protected override void Migrate()
    {
        if (!HasLegacyVersion)
            return;
        // Never overwrites a current save. This runs again if the old files couldn't be deleted or the preferences were lost.
        if (!File.Exists(_path) && (LoadBytesFromFile(LegacyPath) ?? LoadBytesFromFile(LegacyPath + ".bak")) is { } text)
        {
            var json = Convert.FromBase64String(text);
            SafeFile.Write(_path, VersionedBytes.ConvertToBytes(new VersionedBytes(Version, json)));
        }

        foreach (var path in (ReadOnlySpan<string>)[LegacyPath, LegacyVersionPath])
        {
            FileUtils.DeleteIfExists(path);
            FileUtils.DeleteIfExists(path + ".tmp");
            FileUtils.DeleteIfExists(path + ".bak");
        }
    }

    private static string? LoadBytesFromFile(string path) => File.Exists(path) ? File.ReadAllText(path) : null;
}
