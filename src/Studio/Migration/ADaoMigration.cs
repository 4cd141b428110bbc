using Dao;

namespace Migration;

/// <summary>Converts saved bytes to the format of a newer version.</summary>
public interface IDaoMigrator
{
    /// <summary>The first version with the new format.</summary>
    Version Version { get; }

    byte[] Migrate(byte[] bytes);
}

/// <summary>Applies all migrators that are newer than the saved bytes, the oldest first.</summary>
public abstract class ADaoMigration<TMigrator>(IEnumerable<TMigrator> daoMigrators) : IDaoMigration
    where TMigrator : IDaoMigrator
{
    private readonly List<TMigrator> _daoMigrators = [.. daoMigrators.OrderBy(static migrator => migrator.Version)];

    public bool Migrate(Version version, ref byte[] bytes)
    {
        var isChanged = false;
        foreach (var migrator in _daoMigrators)
        {
            if (migrator.Version <= version)
                continue;

            bytes = migrator.Migrate(bytes);
            isChanged = true;
        }

        return isChanged;
    }
}
