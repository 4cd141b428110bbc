using Game.Tables;
using Migration;

namespace Game.Saves;

/// <summary>Base class for changes to saved games that a new balance requires.</summary>
public abstract class ABalanceMigrationStrategy : Definition, IBalanceMigration
{
    public bool IsActive { get; private set; } = true;

    /// <summary>The first version with the new balance, such as "1.2.0".</summary>
    public required string VersionString { get; init; }

    public Version? Version
    {
        get
        {
            if (Version.TryParse(VersionString, out var version))
                return version;

            Log.Error($"{GetType().Name} : '{VersionString}' isn't a version like 1.2.0");
            return null;
        }
    }

    /// <summary>A short description for game designers.</summary>
    public virtual string HelpDescription => "";

    public void SetIsActive(bool value) => IsActive = value;

    public abstract void Migrate(MigrationEventArgs args);
}
