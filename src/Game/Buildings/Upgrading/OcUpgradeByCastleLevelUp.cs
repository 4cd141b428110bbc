using Game.Entities;

namespace Game.Buildings;

/// <summary>Rises with the player.</summary>
public class OcUpgradeByCastleLevelUp : ObjectComponent
{
    public int RequiredLevel { get; init; }

    /// <summary>At every level of the player, not only at the required one.</summary>
    public bool ShouldUpgradeEachLevel { get; init; }

    public override void Init() => Entity.AddUpgradeByCastleLevelUp(this);
}
