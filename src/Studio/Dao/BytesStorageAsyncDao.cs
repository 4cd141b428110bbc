namespace Dao;

/// <summary>Keeps raw bytes. They can't tell whether they are whole: a temporary file left over does.</summary>
public sealed class BytesStorageAsyncDao(string filename) : AFileStorageAsyncDao<byte[]>(filename)
{
    public override byte[]? Load()
    {
        if (File.Exists(BackupPath) && (File.Exists(TempPath) || !File.Exists(MainPath)))
        {
            FileUtils.DeleteIfExists(TempPath);
            FileUtils.DeleteIfExists(MainPath);
            return File.ReadAllBytes(BackupPath);
        }

        return File.Exists(MainPath) ? File.ReadAllBytes(MainPath) : null;
    }

    protected override byte[] ToBytes(byte[] value) => value;

    // The backup is the last save before a temporary file exists, so a broken save can always go back to it.
    protected override Action[] Steps(byte[] bytes) => [Rotate, () => WriteTemp(bytes), Publish];
}
