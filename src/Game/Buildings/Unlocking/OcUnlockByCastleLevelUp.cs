using Game.Entities;

namespace Game.Buildings;

/// <summary>Locked until the player has a level.</summary>
public class OcUnlockByCastleLevelUp : ObjectComponent
{
    public int RequiredLevel { get; init; }

    public override void Init() => Entity.AddUnlockByCastleLevelUp(this);
}
