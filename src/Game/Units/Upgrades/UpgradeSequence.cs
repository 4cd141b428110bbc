using Game.Saves;
using Game.Tables;

namespace Game.Units;

/// <summary>An upgrade line: the levels of one stat of the hero.</summary>
public sealed class UpgradeSequence : DefinitionWithIcon
{
    private readonly List<UpgradeSequenceItem> _sequence = [];

    public string Id => Name;

    public required EUpgradeSequenceType Type { get; init; }

    public EUpgradeSequenceApplyType ApplyType { get; init; }

    /// <summary>Equipment slot of the tool that the line improves. Empty for other lines.</summary>
    public string RequiredItemType { get; init; } = "";

    public int SortIndex { get; init; }

    /// <summary>Id of the building that unlocks the line. Empty if it is always unlocked.</summary>
    public string RequiredBuilding { get; private set; } = "";

    public int RequiredBuildingLevel { get; private set; }

    /// <summary>The levels. The first one is the result of the first purchase.</summary>
    public IReadOnlyList<UpgradeSequenceItem> Sequence
    {
        get => _sequence;
        init => _sequence.AddRange(value);
    }

    public string GetCaptionTemplateLocalize() => "upgrade_caption_" + Id;

    public void Clear()
    {
        _sequence.Clear();
        AddRequiredBuildingData("", 0);
    }

    public void AddData(float value, CurrencyAmount? price1, CurrencyAmount? price2, int requiredPlayerLevel = 0,
        int upgradeTime = 0)
    {
        CurrencyAmount?[] prices = [price1, price2];
        _sequence.Add(new UpgradeSequenceItem
        {
            Value = value,
            Price = prices.Where(static price => price is { IsValid: true }).ToArray()!,
            RequiredPlayerLevel = requiredPlayerLevel,
            UpgradeTime = upgradeTime,
        });
    }

    public void AddRequiredBuildingData(string buildingId, int buildingLevel)
    {
        RequiredBuilding = buildingId;
        RequiredBuildingLevel = buildingLevel;
    }
}

public sealed record UpgradeSequenceItem
{
    /// <summary>All of these amounts have to be paid.</summary>
    public IReadOnlyList<CurrencyAmount> Price { get; init; } = [];

    public float Value { get; init; }

    public int RequiredPlayerLevel { get; init; }

    /// <summary>Seconds until the level is ready, or 0 if it is ready at once.</summary>
    public int UpgradeTime { get; init; }
}
