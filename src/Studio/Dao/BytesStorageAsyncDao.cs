namespace Dao;

/// <summary>
/// Stores raw bytes. These don't show whether they are complete, so an interrupted save is recognised by its temporary file.
/// </summary>
public sealed class BytesStorageAsyncDao(string filename) : AFileStorageAsyncDao<byte[]>(filename)
{
    /// <summary>Whether the last save was interrupted.</summary>
    private bool IsRequiredLoadBackup =>
        File.Exists(BackupPath) && (File.Exists(TempPath) || !File.Exists(MainPath));

    public override byte[]? Load()
    {
        if (IsRequiredLoadBackup)
            return LoadFromBackup();

        return File.Exists(MainPath) ? File.ReadAllBytes(MainPath) : null;
    }

    protected override byte[] ToBytes(byte[] value) => value;

    protected override Action[] GetSaveSteps(byte[] bytes)
    {
        // The backup is made before the temporary file exists, so it can always replace an incomplete save.
        return [Rotate, () => WriteTemp(bytes), Publish];
    }

    private byte[] LoadFromBackup()
    {
        FileUtils.DeleteIfExists(TempPath);
        FileUtils.DeleteIfExists(MainPath);
        return File.ReadAllBytes(BackupPath);
    }
}
