using System.Text;
using Utils;

namespace Game.Saves;

/// <summary>Converts compressed base64 text to uncompressed base64 text.</summary>
public sealed class DataMigration_V_0_12_5(Preferences preferences, DataFolder dataFolder)
    : ADataMigration(preferences, dataFolder)
{
    public override Version Version { get; } = new(0, 12, 5);

    protected override void Migrate()
    {
        if (HasLegacyVersion || !(File.Exists(LegacyPath) || File.Exists(LegacyBackupPath)))
            return;

        // If writing fails, the old file stays unchanged and is converted at the next start.
        Unpack(LegacyPath);
        Unpack(LegacyBackupPath);
        SafeFile.Write(LegacyVersionPath, Encoding.UTF8.GetBytes(Version.ToString().Base64Encode()));
    }

    private static void Unpack(string path)
    {
        if (!File.Exists(path))
            return;

        byte[] json;
        try
        {
            var content = Convert.FromBase64String(File.ReadAllText(path));

            // The content was already converted if the program ended before it wrote the version.
            json = content is [(byte)'{', ..] ? content : DataCompressor.UnZipByte2Byte(content);
        }
        catch (Exception exception) when (exception is FormatException or InvalidDataException)
        {
            // The file stays as it is. When the game is loaded, it counts as damaged.
            return;
        }

        SafeFile.Write(path, Encoding.UTF8.GetBytes(Convert.ToBase64String(json)));
    }
}
