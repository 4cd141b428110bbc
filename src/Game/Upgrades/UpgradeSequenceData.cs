/*
 * Fills the existing upgrade lines from a table in which a row is a level and each line has its
 * own group of cells. ApplyData goes through the pairs in Lines, finds the UpgradeSequence of each
 * type in GameData and lets Fill rebuild it in place. Fill clears the line, adds a level for each
 * usable row and then looks in the whole table for the building that unlocks the line.
 */
using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Game.Upgrades;

/// <summary>The hero's upgrades, with a row for each level and a group of columns for each line.</summary>
public sealed class UpgradeSequenceData : DataContainerBase
{
    /// <summary>
    /// Connects a type with its cells. A new group of columns has no effect until it is listed
    /// here.
    /// </summary>
    private static readonly (EUpgradeSequenceType Type, Func<UpgradeSequenceScheme, UpgradeLevelCells> Cells)[] Lines =
    [
        (EUpgradeSequenceType.Damage, static row => row.Damage),
        (EUpgradeSequenceType.Health, static row => row.Health),
        (EUpgradeSequenceType.ObjectsDamage, static row => row.ObjectsDamage),
        (EUpgradeSequenceType.ObjectsDamageItemTypeAxe, static row => row.ObjectsDamageAxe),
        (EUpgradeSequenceType.ObjectsDamageItemTypePickaxe, static row => row.ObjectsDamagePickaxe),
        (EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod, static row => row.ObjectsDamageFishingRod),
        (EUpgradeSequenceType.ObjectsDamageItemTypeScissors, static row => row.ObjectsDamageScissors),
    ];

    public List<UpgradeSequenceScheme> TableData { get; } = [];

    /// <summary>Fills the upgrade lines. Those without columns in this table, such as speed, keep their initial levels.</summary>
    public override void ApplyData()
    {
        var lines = GameData.GetUpgradeSequences();
        foreach (var (type, cells) in Lines)
        {
            // A missing line is logged and skipped, so that the others are still filled.
            if (lines.FirstOrDefault(line => line.Type == type) is { } line)
            {
                Fill(line, cells);
            }
            else
            {
                Log.Error("ApplyDataByType error UpgradeSequence is NULL "
                    + $"sequenceType = {type}; upgradeSequences count = {lines.Count}");
            }
        }
    }

    private void Fill(UpgradeSequence line, Func<UpgradeSequenceScheme, UpgradeLevelCells> cellsOf)
    {
        // Without this, applying the table again would append the levels a second time. It also
        // removes the required building, so that is set afterwards.
        line.Clear();
        foreach (var level in TableData.Select(cellsOf))
        {
            // Skipped rows leave no gap. If the second of three rows has no known currency, the
            // third row becomes index 1.
            if (GameData.GetCurrencyData(level.Currency) is not null)
            {
                // AddData drops invalid prices, so a level can have a single price.
                line.AddData(level.Value, GameData.DeserializeCurrencyAmount(level.Currency, level.Price),
                    GameData.DeserializeCurrencyAmount(level.Currency2, level.Price2),
                    level.RequiredPlayerLevel, level.Time);
            }
        }

        // The first row that names this line counts, whichever level that row describes. Without
        // one, the line needs no building.
        if (TableData.Find(row => row.UpgradeSequenceUnlock == $"{line.Type}") is { } unlock)
            line.AddRequiredBuildingData(unlock.ReqBuilding, unlock.ReqBuildingLv);
    }
}

public sealed record UpgradeSequenceScheme
{
    [Column(nameof(Damage))]
    public UpgradeLevelCells Damage { get; } = new();

    [Column(nameof(Health))]
    public UpgradeLevelCells Health { get; } = new();

    [Column(nameof(ObjectsDamage))]
    public UpgradeLevelCells ObjectsDamage { get; } = new();

    [Column(nameof(ObjectsDamageAxe))]
    public UpgradeLevelCells ObjectsDamageAxe { get; } = new();

    [Column(nameof(ObjectsDamageFishingRod))]
    public UpgradeLevelCells ObjectsDamageFishingRod { get; } = new();

    [Column(nameof(ObjectsDamagePickaxe))]
    public UpgradeLevelCells ObjectsDamagePickaxe { get; } = new();

    [Column(nameof(ObjectsDamageScissors))]
    public UpgradeLevelCells ObjectsDamageScissors { get; } = new();

    /// <summary>The upgrade line that is unlocked by the building in this row.</summary>
    [Refers(ReferenceKind.UpgradeLine)]
    public string UpgradeSequenceUnlock { get; init; } = "";

    /// <summary>
    /// Belongs to the line in UpgradeSequenceUnlock, not to the level cells of the same row.
    /// </summary>
    [Refers(ReferenceKind.Building)]
    public string ReqBuilding { get; init; } = "";

    public int ReqBuildingLv { get; init; }
}

public sealed record UpgradeLevelCells
{
    /// <summary>
    /// The line's ApplyType decides whether this is added to the initial value, multiplies it or
    /// replaces it.
    /// </summary>
    [Column("#USValue")]
    public float Value { get; init; }

    /// <summary>Currency of the price. If it is empty, the line doesn't have this level.</summary>
    [Column("#USCurrency")]
    [Refers(ReferenceKind.Currency)]
    public string Currency { get; init; } = "";

    [Column("#USPrice")]
    public int Price { get; init; }

    /// <summary>
    /// A second price, to be paid in addition to the first. It can't stand alone, since Currency
    /// decides whether the level exists.
    /// </summary>
    [Column("#USCurrency2")]
    [Refers(ReferenceKind.Currency)]
    public string Currency2 { get; init; } = "";

    [Column("#USPrice2")]
    public int Price2 { get; init; }

    /// <summary>
    /// The player level needed to buy this level, compared in IsLockedByPlayerLevel; 0 demands
    /// nothing.
    /// </summary>
    [Column("#RequiredPlayerLevel")]
    public int RequiredPlayerLevel { get; init; }

    /// <summary>Seconds that the upgrade takes.</summary>
    [Column("#Time")]
    public int Time { get; init; }
}
