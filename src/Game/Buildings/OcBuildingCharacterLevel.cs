using Game.Entities;

namespace Game.Buildings;

public class OcBuildingCharacterLevel : ObjectComponent
{
    public override void Init() => Entity.AddBuildingCharacterLevel(this);
}
