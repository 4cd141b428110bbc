using Engine.Storage;
using Game.Goods;
using Game.Upgrades;

namespace Content.Definitions;

/// <summary>
/// What the hero can train. The upgrades table fills the lines; speed and carrying have no columns there, so their levels
/// are written here.
/// </summary>
internal sealed class HeroUpgradeList(Assets assets) : DefinitionList<UpgradeSequence>(assets, "Game/UpgradeSequence")
{
    private static readonly int[] Prices = [80, 240, 620, 1500, 3600, 8000, 18000, 40000];

    protected override IEnumerable<UpgradeSequence> Make()
    {
        yield return Line("Damage", EUpgradeSequenceType.Damage, "Sword_Normal");
        yield return Line("Health", EUpgradeSequenceType.Health, "Armor_Normal");
        yield return Line("Speed", EUpgradeSequenceType.Speed, "Boots_Normal", EUpgradeSequenceApplyType.Add,
            levels: [0.3f, 0.6f, 0.9f, 1.2f, 1.5f, 1.8f, 2.1f, 2.4f]);
        // Wool is all that he carries on his back.
        var wool = Line("Stack", EUpgradeSequenceType.MaxStack, "Wool", EUpgradeSequenceApplyType.Add,
            levels: [5, 10, 15, 20, 30, 40, 50, 60]);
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
        EUpgradeSequenceApplyType applyType = EUpgradeSequenceApplyType.Replace, string tool = "", float[]? levels = null) =>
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

    private UpgradeSequenceItem LevelAt(float value, int index) => new()
    {
        Value = value,
        Price = [new CurrencyAmount(Assets.Get<CurrencyData>("Game/Currency/RegularCoins"), Prices[index])],
        RequiredPlayerLevel = index + 2,
    };
}
