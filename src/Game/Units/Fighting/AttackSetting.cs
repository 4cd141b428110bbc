using Game.Harvest;

namespace Game.Units;

/// <summary>
/// What all ways to strike share: the moment before the blow, and who stands near it. Each unit, weapon and tower has
/// settings of its own, since they remember the strike that runs.
/// </summary>
public abstract class AttackSetting : IDisposable
{
    private TimedCall? _startAttackTween;

    protected ICharactersController CharactersController { get; private set; } = null!;

    protected ICollectedResourceController CollectedResourceController { get; private set; } = null!;

    protected GameLoop Loop { get; private set; } = null!;

    /// <summary>The reach with which the owner strikes at the moment.</summary>
    public float RedefinedSplashRange { get; private set; }

    public void Construct(ICharactersController characterController,
        ICollectedResourceController collectedResourceController, GameLoop loop) =>
        (CharactersController, CollectedResourceController, Loop) = (characterController, collectedResourceController, loop);

    public virtual void Dispose() => _startAttackTween?.Kill();

    public virtual void RedefineSplashRange(float value) => RedefinedSplashRange = value;

    /// <summary>Units that strike together don't strike in step.</summary>
    /// <param name="startAttackRandomDelay">Seconds; half of all strikes come at once.</param>
    protected void DelayBeforeAttack(float startAttackRandomDelay, Action complete)
    {
        _startAttackTween?.Kill();
        _startAttackTween = Loop.Timers.After((2 * Loop.Random.NextSingle() - 1) * startAttackRandomDelay, complete);
    }

    protected void AddEnemiesByRangeAngle(List<ITargetDamage> hits, CharacterView character, float range, float angle)
    {
        foreach (var unit in CharactersHelper.GetNearestTargets(character, range,
                     CharactersController.GetTargets(character.IsEnemy), out _))
        {
            if (CharactersHelper.IsInCone(character.Transform.Forward, unit.Transform.Position - character.Transform.Position, angle))
                hits.Add(unit);
        }
    }

    protected void AddEnemiesByRange(List<ITargetDamage> hits, Vector3 position, bool isEnemy, float range)
    {
        foreach (var unit in CharactersController.GetTargets(isEnemy))
        {
            if (AttackHelper.IsValidAttackTarget(unit) && Vector3.Distance(position, unit.Transform.Position) <= range)
                hits.Add(unit);
        }
    }

    protected void AddBuildingsByRange(List<ITargetDamage> hits, Vector3 position, bool isEnemy, float range)
    {
        foreach (OcBuildingTarget building in CharactersController.GetNearestBuildings(position, !isEnemy))
        {
            if (Vector3.Distance(position, building.Transform.Position) <= range)
                hits.Add(building);
        }
    }
}
