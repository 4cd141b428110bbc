namespace Game.Saves;

public interface IDataMigrationService
{
    /// <summary>Converts save files with an old format. Called before anything is read.</summary>
    void Migrate();
}

public interface IDataMigration
{
    Version Version { get; }

    /// <summary>Runs the migration, unless this was already done on this computer.</summary>
    void Apply();
}

public sealed class DataMigrationService(IReadOnlyList<IDataMigration> migrations) : IDataMigrationService
{
    public void Migrate()
    {
        foreach (var migration in migrations.OrderBy(static migration => migration.Version))
        {
            try
            {
                migration.Apply();
            }
            catch (Exception exception)
            {
                // The game still starts, and the next start tries again.
                Log.Exception(exception, migration);
            }
        }
    }
}
