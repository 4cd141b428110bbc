using Game.Tables;
using Migration;

namespace Game.Saves;

/// <summary>One correction of saved games, authored with the balance change that needs it.</summary>
public abstract class ABalanceMigrationStrategy : Definition, IBalanceMigration
{
    public bool IsActive { get; private set; } = true;

    /// <summary>The first version with the new balance, as "1.2.0".</summary>
    public required string VersionString { get; init; }

    public Version? Version
    {
        get
        {
            if (Version.TryParse(VersionString, out var version))
                return version;
            Log.Error($"{GetType().Name} : '{VersionString}' is no version");
            return null;
        }
    }

    /// <summary>One line for those who balance the game.</summary>
    public virtual string HelpDescription => "";

    public void SetIsActive(bool value) => IsActive = value;

    public abstract void Migrate(MigrationEventArgs args);
}
