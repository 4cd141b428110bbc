/*
 * Defines what the hero can upgrade, one UpgradeSequence for each skill or tool. Make yields them
 * in display order, Upgrade fills in the common settings, and LevelAt turns a short tuple into a
 * level with its price. UnitList collects the results for the hero from the same asset folder.
 */
using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Content.Definitions;

/// <summary>
/// The hero's upgrades. Their levels are in the upgrades table, except those of speed and carrying capacity, which have no
/// columns there.
/// </summary>
internal sealed class HeroUpgradeList(Assets assets) : DefinitionList<UpgradeSequence>(assets, "Game/UpgradeSequence")
{
    protected override IEnumerable<UpgradeSequence> Make()
    {
        yield return Upgrade("Damage", EUpgradeSequenceType.Damage, "Sword_Normal");
        yield return Upgrade("Health", EUpgradeSequenceType.Health, "Armor_Normal");
        // Each level is value, price in coins and required player level: the first gives 0.7 for
        // 180 coins from player level 3.
        yield return Upgrade("Speed", EUpgradeSequenceType.Speed, "Boots_Normal", EUpgradeSequenceApplyType.Add,
            levels: [(0.7f, 180, 3), (1.4f, 1800, 6), (2.1f, 16000, 10)]);

        // Wool is the only thing that the hero carries on his back.
        var capacity = Upgrade("Stack", EUpgradeSequenceType.MaxStack, "Wool", EUpgradeSequenceApplyType.Add, levels:
        [
            (5, 80, 2), (10, 240, 3), (15, 620, 4), (20, 1500, 5), (30, 3600, 6), (40, 8000, 7), (50, 18000, 8),
            (60, 40000, 9),
        ]);
        // Needs the finished object, hence the local variable; it is added before the yield, so
        // that the sequence is complete when it is stored.
        capacity.AddRequiredBuildingData("BuildingShepherd", 1);
        yield return capacity;

        yield return Upgrade("ObjectsDamage", EUpgradeSequenceType.ObjectsDamage, "Upgrade");
        // The tool names here and below are those of the kinds in WeaponList.Owned.
        yield return Upgrade("ObjectsDamageAxe", EUpgradeSequenceType.ObjectsDamageItemTypeAxe, "Axe_Normal", tool: "Axe");
        yield return Upgrade("ObjectsDamagePickaxe", EUpgradeSequenceType.ObjectsDamageItemTypePickaxe, "Pickaxe_Normal",
            tool: "Pickaxe");
        yield return Upgrade("ObjectsDamageFishingRod", EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod,
            "FishingRod_Normal", tool: "FishingRod");
        yield return Upgrade("ObjectsDamageScissors", EUpgradeSequenceType.ObjectsDamageItemTypeScissors, "Scissors_Normal",
            tool: "Scissors");
    }

    /// <summary>
    /// Without levels, Sequence stays empty. The suffix becomes part of the asset's name, as in
    /// "DamageUpgradeSequence". Sort indexes follow the order of the yields, starting at 1, so
    /// moving a line in Make moves the upgrade.
    /// </summary>
    private UpgradeSequence Upgrade(string name, EUpgradeSequenceType type, string icon,
        EUpgradeSequenceApplyType applyType = EUpgradeSequenceApplyType.Replace, string tool = "",
        (float Value, int Coins, int PlayerLevel)[]? levels = null) =>
        new()
        {
            Name = name + "UpgradeSequence",
            Type = type,
            ApplyType = applyType,
            RequiredItemType = tool,
            SortIndex = TakeSortIndex(),
            MakeIcon = IconOf(icon),
            Sequence = [.. (levels ?? []).Select(LevelAt)],
        };

    /// <summary>
    /// Looks up the coin currency at once, not on demand, so the currencies must be in the assets
    /// before Make reaches an upgrade with levels.
    /// </summary>
    private UpgradeSequenceItem LevelAt((float Value, int Coins, int PlayerLevel) level) => new()
    {
        Value = level.Value,
        Price = [new CurrencyAmount(CurrencyList.Get(Assets, GameData.REGULAR_COINS), level.Coins)],
        RequiredPlayerLevel = level.PlayerLevel,
    };
}
