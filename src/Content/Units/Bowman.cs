using Game.Buildings;

namespace Content.Units;

/// <summary>An archer on a tower, who is animated whenever the tower shoots. He can't be attacked himself.</summary>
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
