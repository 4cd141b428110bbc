namespace Game.Saves;

public interface IDataMigrationService
{
    /// <summary>Brings save files of old forms into today's, before anything is read.</summary>
    void Migrate();
}

public interface IDataMigration
{
    Version Version { get; }

    /// <summary>Does its work, unless it was done before on this machine.</summary>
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
                // The game starts all the same, and the next start tries again.
                Log.Exception(exception, migration);
            }
        }
    }
}
