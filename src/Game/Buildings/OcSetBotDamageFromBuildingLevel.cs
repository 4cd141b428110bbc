using Game.Units;

namespace Game.Buildings;

/// <summary>The workers strike harder, the higher the building stands.</summary>
public class OcSetBotDamageFromBuildingLevel : OcSetBotByBuildingLevelBase<float>
{
    public float GetDamageValue(int level) => GetRow(level);

    protected override IReadOnlyDictionary<string, List<float>>? FindRows() =>
        GameData.GetDataBase<CharUpgradeData>().GetBotDamageData();

    protected override void AddComponent() => Entity.AddSetBotDamageFromBuildingLevel(this);

    protected override void Apply(CharacterView bot, int level) => bot.SetDamageObjects(GetDamageValue(level));
}
