namespace Migration;

/// <summary>A migration to one version of the game.</summary>
public interface IMigration
{
    /// <summary>The version that introduces the change. Null if the migration is never run.</summary>
    Version? Version { get; }

    void Migrate(MigrationEventArgs args);
}

public class MigrationEventArgs
{
    public static readonly MigrationEventArgs Empty = new();
}
