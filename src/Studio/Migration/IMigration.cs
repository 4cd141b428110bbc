namespace Migration;

/// <summary>A migration to one version of the game.</summary>
public interface IMigration
{
    /// <summary>The first version that needs this migration.</summary>
    Version? Version { get; }

    void Migrate(MigrationEventArgs args);
}

public class MigrationEventArgs
{
    public static readonly MigrationEventArgs Empty = new();
}
