using Game.Goods;

namespace Game.Upgrades;

/// <summary>Sells technologies. Some take time, one after the other, and are claimed afterwards.</summary>
public sealed class TechnologyPurchases(
    IUpgradeTechnologiesSequenceController research,
    ITechnologiesDataProvider technologiesDataProvider,
    ITechnologiesUpgradeProvider technologyUpgrades,
    ICurrencyController currencyController)
{
    /// <summary>
    /// Id of the technology that is being learned. Null if there is none, or if it is only waiting to be claimed.
    /// </summary>
    public string? RunningId => technologiesDataProvider.GetTechnoSequencesData().Keys
        .FirstOrDefault(id => TimeOf(id) is { RemainingSeconds: > 0 });

    /// <summary>A technology that is waiting to be claimed, or null.</summary>
    public TechnoUnlockOrderData? ClaimableTechnology =>
        ShownTechnologies.FirstOrDefault(entry => TimeOf(entry.Type) is { RemainingSeconds: 0 });

    /// <summary>
    /// The technologies that the window has shown to the player. Some may have lost their levels since, if the tables were
    /// replaced.
    /// </summary>
    private IEnumerable<TechnoUnlockOrderData> ShownTechnologies => technologiesDataProvider.GetTechnoUnlockOrderData().Values
        .TakeWhile((_, index) => !research.IsLocked(townHallLevel: index + 1))
        .SelectMany(static entries => entries)
        .Where(entry => research.HasUpgradeSequenceDto(entry.Type)
            && technologiesDataProvider.GetTechnoSequencesData().ContainsKey(entry.Type));

    /// <summary>Whether there is a next level that would have an effect.</summary>
    public bool IsOffered(string id)
    {
        if (!technologiesDataProvider.GetTechnoSequencesData().ContainsKey(id))
            return false;

        // Asked first, since it can update the level of the technology.
        var canActivate = EffectOf(id)?.CanActivate(id) == true;
        return canActivate && !research.IsDone(research.GetOrCreateUpgradeSequenceDto(id));
    }

    public TechnoSequencesData NextOf(string id) =>
        technologiesDataProvider.GetTechnoSequencesDataById(id, research.GetOrCreateUpgradeSequenceDto(id).level);

    public ITechnologiesUpgrade? EffectOf(string id) => technologyUpgrades.GetTechnologiesUpgrade(NextOf(id).Type);

    /// <summary>
    /// Remaining and total time in seconds. Null if nothing is being learned. When it can be claimed, the remaining time is
    /// 0.
    /// </summary>
    public (double RemainingSeconds, int TotalSeconds)? TimeOf(string id)
    {
        if (!research.HasUpgradeSequenceDto(id)
            || !research.HasActiveTimer(id, out var remainingSeconds, out var totalSeconds, out _))
        {
            return null;
        }

        return (Math.Max(0, remainingSeconds), totalSeconds);
    }

    public bool CanPay(string id) => NextOf(id).Price is not { } price || currencyController.HasCurrency(price);

    public bool CanBuy(string id) => IsOffered(id) && TimeOf(id) is null && RunningId is null && CanPay(id);

    /// <returns>False if it can't be bought any more. Nothing is deducted then.</returns>
    public bool Buy(string id)
    {
        if (!CanBuy(id))
            return false;

        var next = NextOf(id);
        currencyController.SpendCurrency(next.Price);
        research.Upgrade(id);
        if (next.LearnTime <= 0)
            Apply(id);
        return true;
    }

    /// <returns>False if there is nothing to claim, or if it isn't ready yet.</returns>
    public bool Claim(string id)
    {
        if (TimeOf(id) is not { RemainingSeconds: 0 })
            return false;

        research.Claim(id);
        Apply(id);
        return true;
    }

    /// <summary>Applies the level that was learned last.</summary>
    /// <param name="disableEffects">Whether to skip visual effects.</param>
    public void Apply(string id, bool disableEffects = false)
    {
        var lastLevel = research.GetOrCreateUpgradeSequenceDto(id).level - 1;
        var row = technologiesDataProvider.GetTechnoSequencesDataById(id, lastLevel);
        technologyUpgrades.GetTechnologiesUpgrade(row.Type)?.ApplyUpgrade(row, disableEffects);
    }

    /// <summary>Whether a technology can be bought.</summary>
    public bool HasAttention() => ShownTechnologies.Any(entry => CanBuy(entry.Type));
}
