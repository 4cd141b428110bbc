namespace Dao;

/// <summary>Stores data with its version in a file, its backup and, as a last resort, in the preferences.</summary>
public sealed class VersionedBytesStorageAsyncDao(string filename) : AFileStorageAsyncDao<VersionedBytes>(filename)
{
    public const string PREFERENCE_KEY = "SaveData";

    private readonly Preferences _preferences = GameLoop.Current.Module<Preferences>();

    /// <summary>Loads the file, or its backup if the header of the file can't be read.</summary>
    public override VersionedBytes? Load() => LoadInternal(MainPath) ?? LoadInternal(BackupPath);

    /// <summary>Loads the copy in the preferences.</summary>
    public VersionedBytes? LoadBackup()
    {
        var text = _preferences.GetString(PREFERENCE_KEY);
        var bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text, bytes, out var length)
            ? VersionedBytes.ConvertFromBytes(bytes.AsSpan(0, length))
            : null;
    }

    /// <summary>
    /// Returns the main file, the copy in the preferences, which is written after it, and the previous save.
    /// </summary>
    public SavedCopy[] LoadCopies() =>
    [
        new(MainPath, LoadInternal(MainPath)),
        new(_preferences.PathOf(PREFERENCE_KEY), LoadBackup()),
        new(BackupPath, LoadInternal(BackupPath)),
    ];

    public override void Remove()
    {
        base.Remove();
        if (_preferences.Has(PREFERENCE_KEY))
            _preferences.Set(PREFERENCE_KEY, "");
    }

    /// <summary>Makes all copies unreadable, for testing. A second call restores them.</summary>
    public void DamageLocalSave()
    {
        foreach (var path in (ReadOnlySpan<string>)[MainPath, BackupPath, TempPath])
        {
            if (!File.Exists(path))
                continue;

            var bytes = File.ReadAllBytes(path);
            Array.Reverse(bytes);
            FileUtils.WriteAllBytes(path, bytes);
        }

        if (!_preferences.Has(PREFERENCE_KEY))
            return;

        var copy = Convert.FromBase64String(_preferences.GetString(PREFERENCE_KEY));
        Array.Reverse(copy);
        _preferences.Set(PREFERENCE_KEY, Convert.ToBase64String(copy));
    }

    protected override byte[] ToBytes(VersionedBytes value) => VersionedBytes.ConvertToBytes(value);

    protected override Action[] GetSaveSteps(byte[] bytes) =>
        [.. base.GetSaveSteps(bytes), () => _preferences.WriteLongText(PREFERENCE_KEY, Convert.ToBase64String(bytes))];

    protected override void AfterSave(byte[] bytes) => _preferences.RegisterLongText(PREFERENCE_KEY);

    private VersionedBytes? LoadInternal(string path)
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

/// <summary>One of the copies of a save.</summary>
/// <param name="Save">Null if the copy is missing or can't be read.</param>
public sealed record SavedCopy(string Path, VersionedBytes? Save);
