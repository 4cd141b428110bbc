using Game.Units;

namespace Content.Buildings;

/// <summary>A gate or wall that blocks the path. Nearby raiders jeer when it withstands a hit.</summary>
internal sealed class BarrierTarget : OcBuildingTarget
{
    /// <summary>Maximum distance of raiders who react, in world units.</summary>
    private const float JeerDistance = 7;

    /// <summary>Minimum time between two jeers, in seconds.</summary>
    private const double JeerInterval = 0.7;

    private double _nextJeerTime;
    private int _jeerCount;

    public override void ApplyDamage(DamageData data, bool isBaseTarget)
    {
        // Indestructible gates only open with their winch, whose damage has no attacker. Units don't target them, but
        // area damage and bolts can still hit them.
        if (IsNonDestructible && data.Damaging is not null)
            return;

        base.ApplyDamage(data, isBaseTarget);
        if (CurrentHealth > 0 && Clock.Time >= _nextJeerTime)
            Jeer();
    }

    /// <summary>Lets the next raider jeer. Those with a target are skipped.</summary>
    private void Jeer()
    {
        _nextJeerTime = Clock.Time + JeerInterval;
        var raiders = Object.Stage.FindAll<CharacterView>().FindAll(unit => unit is { HasInit: true, IsEnemy: true }
            && Vector3.Distance(unit.Transform.Position, Transform.Position) < JeerDistance
            && unit.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is null);
        if (raiders.Count > 0)
            raiders[_jeerCount++ % raiders.Count].ApplyAnimationTrigger(UnitAnimations.Jeer);
    }
}
