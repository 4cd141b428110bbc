using Game.Entities;

namespace Game.Buildings;

/// <summary>Marks the castle, whose level is the level of the player.</summary>
public class OcBuildingCharacterLevel : ObjectComponent
{
    public override void Init() => Entity.AddBuildingCharacterLevel(this);
}
