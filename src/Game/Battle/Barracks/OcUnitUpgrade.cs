using Game.Buildings;

namespace Game.Battle;

/// <summary>Here soldiers are trained further.</summary>
public class OcUnitUpgrade : OcWindowZoneBase
{
    /// <summary>The barracks whose soldiers learn here.</summary>
    public IReadOnlyList<OcProductionCharacter> ProductionCharacters { get; init; } = [];

    public override void Init()
    {
        base.Init();
        Entity.AddUnitUpgrade(this);
    }
}
