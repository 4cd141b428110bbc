using Game.Equipment;
using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.Units;
using Utils;

namespace Game.Upgrades;

/// <summary>Sells upgrades of the hero's stats. Some take time, and are claimed afterwards.</summary>
public sealed class HeroUpgrades(
    ICharactersController charactersController,
    IUpgradeSequenceController upgradeSequenceController,
    ICurrencyController currencyController,
    IInventoryItemsProvider inventoryItemsProvider,
    AdsData adsData)
{
    public CharacterView? Hero => charactersController.PlayerMain;

    /// <summary>The upgrade lines that have levels.</summary>
    public IEnumerable<UpgradeSequence> Lines =>
        AllLines.Where(line => line.Sequence.Count > 0 && RecordOf(line.Type) is not null);

    /// <summary>
    /// The upgrade that was paid and is ready next, with its remaining seconds. They are 0 if it is waiting to be claimed. Null
    /// if there is none.
    /// </summary>
    public (UpgradeSequence Line, double RemainingSeconds)? NextInTraining => FindAwaited(Lines);

    /// <summary>As <see cref="NextInTraining"/>, but only for upgrades that help in a battle.</summary>
    public (UpgradeSequence Line, double RemainingSeconds)? NextInTrainingForBattle =>
        FindAwaited(Lines.Where(static line => line.Type is
            EUpgradeSequenceType.Damage or EUpgradeSequenceType.Health or EUpgradeSequenceType.Speed
            or EUpgradeSequenceType.SpeedWeapon or EUpgradeSequenceType.DamageDecrease));

    private IReadOnlyList<UpgradeSequence> AllLines => Hero?.CharacterData?.UpgradeSequenceList ?? [];

    public UpgradeSequenceDto? RecordOf(EUpgradeSequenceType type) =>
        Hero is { } hero ? upgradeSequenceController.GetUpgradeSequenceDtoByType(type, hero.UpgradeSequenceDtoList) : null;

    /// <summary>The level that is offered, or null if the hero has all of them.</summary>
    public UpgradeSequenceItem? NextOf(EUpgradeSequenceType type)
    {
        if (RecordOf(type) is not { } record)
            return null;

        return upgradeSequenceController.HasUpgradeSequenceItemByLevel(AllLines, type, record.Level)
            ? upgradeSequenceController.GetUpgradeSequenceItemByLevel(AllLines, type, record.Level)
            : null;
    }

    /// <summary>The hero's stat now and after the next level, both with his equipment.</summary>
    public (float Now, float Next) ValuesOf(EUpgradeSequenceType type)
    {
        var hero = Hero!;
        var record = RecordOf(type)!;
        var currentValue = upgradeSequenceController.GetValue(type, hero);
        var gain = upgradeSequenceController.GetApplyValue(type, record.Level, hero.CharacterData!)
            - upgradeSequenceController.GetCurrentApplyValue(record, hero.CharacterData!);

        // Equipment doesn't distinguish between tools: it improves the damage to all resources.
        var stat = upgradeSequenceController.GetUpgradeSequence(AllLines, type) is { RequiredItemType.Length: > 0 }
            ? EUpgradeSequenceType.ObjectsDamage
            : type;
        return (currentValue, currentValue + gain * inventoryItemsProvider.GetInventoryItemsStatModifier(stat.ToName()));
    }

    public bool IsLocked(UpgradeSequence line) => upgradeSequenceController.IsLockedByBuildingLevelRequired(line);

    public bool IsLockedByPlayerLevel(EUpgradeSequenceType type) =>
        RecordOf(type) is { } record && upgradeSequenceController.IsLockedByPlayerLevel(AllLines, record);

    /// <inheritdoc cref="TechnologyPurchases.TimeOf"/>
    public (double RemainingSeconds, int TotalSeconds)? TimeOf(EUpgradeSequenceType type)
    {
        if (Hero is not { } hero || upgradeSequenceController.HasCompleteTimer(hero, type))
            return null;

        upgradeSequenceController.HasActiveTimer(hero, type, out var remainingSeconds, out var totalSeconds, out _);

        // A timer that has started in this moment isn't active yet, and has its whole time left.
        if (totalSeconds == 0 && upgradeSequenceController.HasTimerData(hero, type, out totalSeconds))
            remainingSeconds = totalSeconds;
        return (Math.Max(0, remainingSeconds), totalSeconds);
    }

    public bool CanBuy(UpgradeSequence line)
    {
        if (NextOf(line.Type) is not { } next || IsLocked(line) || IsLockedByPlayerLevel(line.Type))
            return false;

        return TimeOf(line.Type) is null && currencyController.HasCurrency(next.Price);
    }

    /// <inheritdoc cref="TechnologyPurchases.Buy"/>
    public bool Buy(UpgradeSequence line)
    {
        if (!CanBuy(line))
            return false;

        currencyController.SpendCurrencies(NextOf(line.Type)!.Price, playSound: false);
        // Upgrades only take time if the player can skip it.
        if (adsData.SkipUpgradeSequenceEnabled && upgradeSequenceController.HasTimerData(Hero!, line.Type, out _))
            upgradeSequenceController.StartTimer(Hero!, line.Type);
        else
            upgradeSequenceController.UpgradeCharacter(Hero!, line.Type);
        return true;
    }

    /// <inheritdoc cref="TechnologyPurchases.Claim"/>
    public bool Claim(EUpgradeSequenceType type)
    {
        if (TimeOf(type) is not { RemainingSeconds: 0 })
            return false;

        upgradeSequenceController.Claim(Hero!, type);
        upgradeSequenceController.UpgradeCharacter(Hero!, type);
        return true;
    }

    /// <summary>Whether an upgrade can be bought.</summary>
    public bool HasAttention() => Lines.Any(CanBuy);

    /// <summary>Returns the upgrade with the least time left, among those that were paid.</summary>
    private (UpgradeSequence Line, double RemainingSeconds)? FindAwaited(IEnumerable<UpgradeSequence> lines)
    {
        (UpgradeSequence Line, double RemainingSeconds)? awaited = null;
        foreach (var line in lines)
        {
            if (TimeOf(line.Type) is not { } time)
                continue;

            if (awaited is null || time.RemainingSeconds < awaited.Value.RemainingSeconds)
                awaited = (line, time.RemainingSeconds);
        }

        return awaited;
    }
}
