using Game.Goods;

namespace Game.Upgrades;

/// <summary>
/// How the player learns technologies: he pays, waits for one at a time, and feels at once what he has learned.
/// </summary>
public sealed class TechnologyLessons(IUpgradeTechnologiesSequenceController research,
    ITechnologiesDataProvider technologies, ITechnologiesUpgradeProvider effects, ICurrencyController currencyController)
{
    /// <summary>The one that is being researched; null if there is none, or only one that is ready.</summary>
    public string? Running => technologies.GetTechnoSequencesData().Keys
        .FirstOrDefault(id => TimeOf(id) is { Left: > 0 });

    /// <summary>There is a next level, and it can do something.</summary>
    public bool IsOffered(string id) => technologies.GetTechnoSequencesData().ContainsKey(id)
        && EffectOf(id)?.CanActivate(id) == true && !research.IsDone(research.GetOrCreateUpgradeSequenceDto(id));

    public TechnoSequencesData NextOf(string id) =>
        technologies.GetTechnoSequencesDataById(id, research.GetOrCreateUpgradeSequenceDto(id).level);

    public ITechnologiesUpgrade? EffectOf(string id) => effects.GetTechnologiesUpgrade(NextOf(id).Type);

    /// <summary>
    /// The research of this technology. Null if it isn't being researched; nothing is left once it is ready.
    /// </summary>
    public (double Left, int Total)? TimeOf(string id) => research.HasUpgradeSequenceDto(id)
        && research.HasActiveTimer(id, out var left, out var total, out _) ? (Math.Max(0, left), total) : null;

    public bool CanPay(string id) => NextOf(id).Price is not { } price || currencyController.HasCurrency(price);

    public bool CanBuy(string id) => IsOffered(id) && TimeOf(id) is null && Running is null && CanPay(id);

    /// <returns>False if that has become impossible since it was offered; then nothing was paid.</returns>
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

    /// <returns>False if there is nothing to take, or not yet.</returns>
    public bool Claim(string id)
    {
        if (TimeOf(id) is not { Left: 0 })
            return false;
        research.Claim(id);
        Apply(id);
        return true;
    }

    /// <summary>Makes the level felt that was learned last.</summary>
    /// <param name="disableEffects">Nobody watches.</param>
    public void Apply(string id, bool disableEffects = false)
    {
        var learned = technologies.GetTechnoSequencesDataById(id, research.GetOrCreateUpgradeSequenceDto(id).level - 1);
        effects.GetTechnologiesUpgrade(learned.Type)?.ApplyUpgrade(learned, disableEffects);
    }

    /// <summary>What has been researched and only has to be taken; null if there is nothing.</summary>
    public TechnoUnlockOrderData? Ready => Seen.FirstOrDefault(entry => TimeOf(entry.Type) is { Left: 0 });

    /// <summary>What the window has shown to the player. A table from outside may have left it without levels since.</summary>
    private IEnumerable<TechnoUnlockOrderData> Seen
    {
        get
        {
            var block = 0;
            return technologies.GetTechnoUnlockOrderData().Values.TakeWhile(_ => !research.IsLocked(++block))
                .SelectMany(static entries => entries).Where(entry =>
                    research.HasUpgradeSequenceDto(entry.Type) && technologies.GetTechnoSequencesData().ContainsKey(entry.Type));
        }
    }

    /// <summary>Something can be bought.</summary>
    public bool HasAttention() => Seen.Any(entry => CanBuy(entry.Type));
}
