using Game.Buildings;

namespace Game.Battle;

/// <summary>Marks a building where the soldiers of barracks can be upgraded.</summary>
public class OcUnitUpgrade : OcWindowZoneBase
{
    /// <summary>The barracks whose soldiers can be upgraded here.</summary>
    public IReadOnlyList<OcProductionCharacter> ProductionCharacters { get; init; } = [];

    public override void Init() => Entity.AddUnitUpgrade(this);
}
