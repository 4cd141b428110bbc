using Engine.Logging;
using Engine.Loop;
using Engine.Storage;

namespace Dao;

/// <summary>
/// Keeps bytes with the version that wrote them in a file, its backup and, as a last resort, among the preferences. The file
/// is never overwritten in place: the new content is complete on the disk before the file becomes the backup and the new one
/// takes its name. Whenever the program dies, one of the two is whole.
/// </summary>
public sealed class VersionedBytesStorageAsyncDao
{
    public const string BACKUP_PREFIX = ".bak";
    public const string TEMP_PREFIX = ".tmp";
    public const string PREFERENCE_KEY = "SaveData";

    private readonly Preferences _preferences = GameLoop.Current.Module<Preferences>();
    private readonly Dictionary<string, string> _setAside = [];
    private readonly string _path;
    private readonly string _pathBackup;
    private readonly string _pathTemp;

    public VersionedBytesStorageAsyncDao(string filename)
    {
        _path = GameLoop.Current.Module<DataFolder>().Combine(filename);
        _pathBackup = _path + BACKUP_PREFIX;
        _pathTemp = _path + TEMP_PREFIX;
    }

    public bool Exists() => File.Exists(_pathBackup) || File.Exists(_path);

    public void SaveImmediate(VersionedBytes value)
    {
        var bytes = VersionedBytes.ConvertToBytes(value);
        SafeFile.WriteHere(_pathTemp, bytes);
        foreach (var (path, word) in _setAside)
            SafeFile.SetAside(path, word);
        _setAside.Clear();
        if (File.Exists(_path))
            SafeFile.Replace(_path, _pathBackup);
        SafeFile.Replace(_pathTemp, _path);
        _preferences.Set(PREFERENCE_KEY, Convert.ToBase64String(bytes));
    }

    /// <summary>From the file, or from its backup if the file's header can't be read.</summary>
    public VersionedBytes? Load() => LoadMainFile() ?? LoadBackupFile();

    public VersionedBytes? LoadMainFile() => LoadInternal(_path);

    public VersionedBytes? LoadBackupFile() => LoadInternal(_pathBackup);

    /// <summary>The copy among the preferences.</summary>
    public VersionedBytes? LoadBackup()
    {
        var text = _preferences.GetString(PREFERENCE_KEY);
        var bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text, bytes, out var length)
            ? VersionedBytes.ConvertFromBytes(bytes.AsSpan(0, length))
            : null;
    }

    /// <summary>The next save renames the file, with the word at its end: its content is not to be lost.</summary>
    public void KeepMainFile(string word) => _setAside[_path] = word;

    /// <inheritdoc cref="KeepMainFile"/>
    public void KeepBackupFile(string word) => _setAside[_pathBackup] = word;

    public void Remove()
    {
        FileUtils.DeleteIfExists(_pathTemp);
        FileUtils.DeleteIfExists(_path);
        FileUtils.DeleteIfExists(_pathBackup);
        if (_preferences.Has(PREFERENCE_KEY))
            _preferences.Set(PREFERENCE_KEY, "");
    }

    /// <summary>Makes every copy unreadable, to try out what happens then. Done twice it mends them.</summary>
    public void DamageLocalSave()
    {
        foreach (var path in (ReadOnlySpan<string>)[_path, _pathBackup, _pathTemp])
        {
            if (!File.Exists(path))
                continue;
            var bytes = File.ReadAllBytes(path);
            Array.Reverse(bytes);
            File.WriteAllBytes(path, bytes);
        }

        if (!_preferences.Has(PREFERENCE_KEY))
            return;
        var copy = Convert.FromBase64String(_preferences.GetString(PREFERENCE_KEY));
        Array.Reverse(copy);
        _preferences.Set(PREFERENCE_KEY, Convert.ToBase64String(copy));
    }

    private static VersionedBytes? LoadInternal(string path)
    {
        try
        {
            return File.Exists(path) ? VersionedBytes.ConvertFromBytes(File.ReadAllBytes(path)) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Another copy may still be readable.
            Log.Exception(exception, nameof(VersionedBytesStorageAsyncDao));
            return null;
        }
    }
}
