namespace Migration;

/// <summary>One step that brings something up to date.</summary>
public interface IMigration
{
    /// <summary>The version of the application from which the step is needed.</summary>
    Version? Version { get; }

    void Migrate(MigrationEventArgs args);
}

public class MigrationEventArgs
{
    public static readonly MigrationEventArgs Empty = new();
}
