using System.Buffers.Text;
using System.Text;
using Dao;

namespace Game.Saves;

/// <summary>Converts base64 text to binary data with the version in a header.</summary>
public sealed class DataMigration_V_0_13_0(Preferences preferences, DataFolder dataFolder)
    : ADataMigration(preferences, dataFolder)
{
    private readonly string _path = dataFolder.Combine(GameDataDao.FileName);

    public override Version Version { get; } = new(0, 13, 0);

    protected override void Migrate()
    {
        if (!HasLegacyVersion)
            return;

        AddHeader(LegacyPath, _path);
        AddHeader(LegacyBackupPath, _path + ".bak");

        string[] legacyPaths = [LegacyPath, LegacyVersionPath];
        foreach (var path in legacyPaths)
        {
            FileUtils.DeleteIfExists(path);
            FileUtils.DeleteIfExists(path + ".tmp");
            FileUtils.DeleteIfExists(path + ".bak");
        }
    }

    private void AddHeader(string legacyPath, string path)
    {
        // A current save is never overwritten. This method runs again if the old files couldn't be deleted or the preferences
        // were lost.
        if (!File.Exists(legacyPath) || File.Exists(path))
            return;

        var text = File.ReadAllBytes(legacyPath);

        // Text that is cut off can't be decoded. It is kept as it is: when the game is loaded, it counts as damaged, and the
        // backup is used.
        var json = Base64.IsValid(text) ? Convert.FromBase64String(Encoding.UTF8.GetString(text)) : text;
        SafeFile.Write(path, VersionedBytes.ConvertToBytes(new VersionedBytes(Version, json)));
    }
}
