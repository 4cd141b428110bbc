using Game.Entities;

namespace Game.Buildings;

/// <summary>Keeps the building locked until the player has reached a level.</summary>
public class OcUnlockByCastleLevelUp : ObjectComponent
{
    public int RequiredLevel { get; init; }

    public override void Init() => Entity.AddUnlockByCastleLevelUp(this);
}
