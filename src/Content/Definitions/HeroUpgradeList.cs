using Game.Goods;
using Game.Upgrades;

namespace Content.Definitions;

/// <summary>
/// What the hero can train. The upgrades table fills the lines; speed and carrying have no columns there, so their levels
/// are written here.
/// </summary>
internal sealed class HeroUpgradeList(Assets assets) : DefinitionList<UpgradeSequence>(assets, "Game/UpgradeSequence")
{
    protected override IEnumerable<UpgradeSequence> Make()
    {
        yield return Line("Damage", EUpgradeSequenceType.Damage, "Sword_Normal");
        yield return Line("Health", EUpgradeSequenceType.Health, "Armor_Normal");
        yield return Line("Speed", EUpgradeSequenceType.Speed, "Boots_Normal", EUpgradeSequenceApplyType.Add,
            levels: [(0.7f, 180, 3), (1.4f, 1800, 6), (2.1f, 16000, 10)]);
        // Wool is all that he carries on his back.
        var wool = Line("Stack", EUpgradeSequenceType.MaxStack, "Wool", EUpgradeSequenceApplyType.Add,
            levels: [(5, 80, 2), (10, 240, 3), (15, 620, 4), (20, 1500, 5), (30, 3600, 6), (40, 8000, 7), (50, 18000, 8), (60, 40000, 9)]);
        wool.AddRequiredBuildingData("BuildingShepherd", 1);
        yield return wool;
        yield return Line("ObjectsDamage", EUpgradeSequenceType.ObjectsDamage, "Upgrade");
        yield return Line("ObjectsDamageAxe", EUpgradeSequenceType.ObjectsDamageItemTypeAxe, "Axe_Normal", tool: "Axe");
        yield return Line("ObjectsDamagePickaxe", EUpgradeSequenceType.ObjectsDamageItemTypePickaxe, "Pickaxe_Normal",
            tool: "Pickaxe");
        yield return Line("ObjectsDamageFishingRod", EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod,
            "FishingRod_Normal", tool: "FishingRod");
        yield return Line("ObjectsDamageScissors", EUpgradeSequenceType.ObjectsDamageItemTypeScissors, "Scissors_Normal",
            tool: "Scissors");
    }

    private UpgradeSequence Line(string name, EUpgradeSequenceType type, string icon,
        EUpgradeSequenceApplyType applyType = EUpgradeSequenceApplyType.Replace, string tool = "",
        (float Value, int Coins, int PlayerLevel)[]? levels = null) =>
        new()
        {
            Name = name + "UpgradeSequence",
            Type = type,
            ApplyType = applyType,
            RequiredItemType = tool,
            SortIndex = Next(),
            MakeIcon = IconOf(icon),
            Sequence = [.. (levels ?? []).Select(LevelAt)],
        };

    private UpgradeSequenceItem LevelAt((float Value, int Coins, int PlayerLevel) level) => new()
    {
        Value = level.Value,
        Price = [new CurrencyAmount(Assets.Get<CurrencyData>("Game/Currency/RegularCoins"), level.Coins)],
        RequiredPlayerLevel = level.PlayerLevel,
    };
}
