using Game.Buildings;

namespace Content.Units;

/// <summary>Stands on a tower and draws his bow whenever it shoots. Nobody can hit him but with the tower.</summary>
internal sealed class Bowman(BuildingView tower) : SceneComponent
{
    private float _untilShot;

    protected override void OnUpdate()
    {
        if (tower is not { HasEntity: true, Entity.HasBuildingAttack: true })
            return;
        var left = tower.Entity.BuildingAttack.AttackTimer;
        if (left > _untilShot)
            Get<StateAnimator>()?.SetTrigger("attack");
        _untilShot = left;
    }
}
