namespace Dao;

/// <summary>Brings bytes that an older version of the application wrote up to date.</summary>
public interface IDaoMigration
{
    /// <returns>True if the bytes were changed.</returns>
    bool Migrate(Version version, ref byte[] bytes);
}
