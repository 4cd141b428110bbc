using Game.Goods;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>A line along which the hero improves, level by level.</summary>
public sealed class UpgradeSequence : PicturedDefinition
{
    private readonly List<UpgradeSequenceItem> _sequence = [];

    public string Id => Name;

    public required EUpgradeSequenceType Type { get; init; }

    public EUpgradeSequenceApplyType ApplyType { get; init; }

    /// <summary>The equipment slot of the tool that this line sharpens; empty for the others.</summary>
    public string RequiredItemType { get; init; } = "";

    public int SortIndex { get; init; }

    /// <summary>The building that opens the line; empty if nothing has to.</summary>
    public string RequiredBuilding { get; private set; } = "";

    public int RequiredBuildingLevel { get; private set; }

    /// <summary>The first item is what the first purchase gives.</summary>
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
    /// <summary>All of it has to be paid.</summary>
    public IReadOnlyList<CurrencyAmount> Price { get; init; } = [];

    public float Value { get; init; }

    public int RequiredPlayerLevel { get; init; }

    /// <summary>Seconds of research; 0 improves at once.</summary>
    public int UpgradeTime { get; init; }
}
