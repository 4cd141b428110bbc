using Game.Buildings;
using Game.Units;

namespace Content.Units;

/// <summary>An archer on a tower, who is animated whenever the tower shoots. He can't be attacked himself.</summary>
internal sealed class Bowman(BuildingView tower) : SceneComponent
{
    private float _secondsToShot;

    protected override void OnUpdate()
    {
        if (tower is not { HasEntity: true, Entity.HasBuildingAttack: true })
            return;

        var secondsToShot = tower.Entity.BuildingAttack.AttackTimer;
        if (secondsToShot > _secondsToShot)
            Get<StateAnimator>()?.SetTrigger(UnitAnimations.Attack);
        _secondsToShot = secondsToShot;
    }
}
