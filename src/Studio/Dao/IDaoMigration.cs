namespace Dao;

/// <summary>Converts data from older versions of the application to the current format.</summary>
public interface IDaoMigration
{
    /// <returns>True if the bytes were changed.</returns>
    bool Migrate(Version version, ref byte[] bytes);
}
