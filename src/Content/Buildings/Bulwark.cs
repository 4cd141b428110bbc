using Game.Units;

namespace Content.Buildings;

/// <summary>Closes the way. The raiders behind it feel safe, and say so.</summary>
internal sealed class Bulwark : OcBuildingTarget
{
    /// <summary>Units from which one hears the blows.</summary>
    private const float Earshot = 7;

    /// <summary>Seconds between two jeers.</summary>
    private const double Pause = 0.7;

    private double _quietUntil;
    private int _jeers;

    public override void ApplyDamage(DamageData data, bool isBaseTarget)
    {
        // Only its winch opens it. Sweeping blows and bolts also meet what nobody aims at.
        if (IsNonDestructible && data.Damaging is not null)
            return;
        base.ApplyDamage(data, isBaseTarget);
        if (CurrentHealth > 0 && Clock.Time >= _quietUntil)
            Jeer();
    }

    /// <summary>They take turns. Whoever has somebody to fight has no time for it.</summary>
    private void Jeer()
    {
        _quietUntil = Clock.Time + Pause;
        var raiders = Object.Stage.FindAll<CharacterView>().FindAll(unit => unit is { HasInit: true, IsEnemy: true }
            && Vector3.Distance(unit.Transform.Position, Transform.Position) < Earshot
            && unit.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is null);
        if (raiders.Count > 0)
            raiders[_jeers++ % raiders.Count].SetAnimatorTrigger("jeer");
    }
}
