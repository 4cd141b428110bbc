using Game.Buildings;
using Game.Units;

namespace Content.Units;

/// <summary>An archer on a tower, who is animated whenever the tower shoots. He can't be attacked himself.</summary>
internal sealed class Bowman(BuildingView tower) : SceneComponent
{
    private float _previousSecondsToShot;

    protected override void OnUpdate()
    {
        if (tower is not { HasEntity: true, Entity.HasBuildingAttack: true })
            return;

        var secondsToShot = tower.Entity.BuildingAttack.AttackTimer;

        // A new shot begins when the timer starts again.
        if (secondsToShot > _previousSecondsToShot)
            Get<StateAnimator>()?.SetTrigger(UnitAnimations.Attack);
        _previousSecondsToShot = secondsToShot;
    }
}
