/*
 * Supplies the base class with damage values by building id, and passes the one for the current
 * level to bots when they are added and after a level-up.
 */
using Game.Units;

namespace Game.Buildings;

/// <summary>Gives the workers more damage at higher levels of the building.</summary>
public class OcSetBotDamageFromBuildingLevel : OcSetBotByBuildingLevelBase<float>
{
    public float GetDamageValue(int level) => GetRow(level);

    protected override IReadOnlyDictionary<string, List<float>>? FindRows() =>
        GameData.GetDataBase<CharUpgradeData>().GetBotDamageData();

    protected override void AddComponent() => Entity.AddSetBotDamageFromBuildingLevel(this);

    protected override void Apply(CharacterView bot, int level) => bot.SetDamageObjects(GetDamageValue(level));
}
