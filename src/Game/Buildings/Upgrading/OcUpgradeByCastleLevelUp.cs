using Game.Entities;

namespace Game.Buildings;

/// <summary>Upgrades the building when the player reaches a new level.</summary>
public class OcUpgradeByCastleLevelUp : ObjectComponent
{
    public int RequiredLevel { get; init; }

    /// <summary>Whether it is upgraded at every player level, not only at the required one.</summary>
    public bool ShouldUpgradeEachLevel { get; init; }

    public override void Init() => Entity.AddUpgradeByCastleLevelUp(this);
}
