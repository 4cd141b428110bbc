/*
 * Finds the effect of a technology level by its type, in a dictionary built once from all
 * registered upgrades.
 */
namespace Game.Upgrades;

public interface ITechnologiesUpgradeProvider
{
    /// <summary>Returns null for an unknown type.</summary>
    ITechnologiesUpgrade? GetTechnologiesUpgrade(string sequenceType);
}

public sealed class TechnologiesUpgradeProvider(IReadOnlyList<ITechnologiesUpgrade> upgrades)
    : ITechnologiesUpgradeProvider
{
    /// <summary>
    /// Two upgrades with the same SequenceType make the constructor throw.
    /// </summary>
    private readonly Dictionary<string, ITechnologiesUpgrade> _upgrades =
        upgrades.ToDictionary(static upgrade => upgrade.SequenceType);

    public ITechnologiesUpgrade? GetTechnologiesUpgrade(string sequenceType) =>
        _upgrades.GetValueOrDefault(sequenceType);
}
