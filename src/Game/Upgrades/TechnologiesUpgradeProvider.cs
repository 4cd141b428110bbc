namespace Game.Upgrades;

public interface ITechnologiesUpgradeProvider
{
    /// <summary>Null for a kind that nobody has written.</summary>
    ITechnologiesUpgrade? GetTechnologiesUpgrade(string sequenceType);
}

public sealed class TechnologiesUpgradeProvider(IReadOnlyList<ITechnologiesUpgrade> upgrades)
    : ITechnologiesUpgradeProvider
{
    private readonly Dictionary<string, ITechnologiesUpgrade> _upgrades =
        upgrades.ToDictionary(static upgrade => upgrade.SequenceType);

    public ITechnologiesUpgrade? GetTechnologiesUpgrade(string sequenceType) =>
        _upgrades.GetValueOrDefault(sequenceType);
}
