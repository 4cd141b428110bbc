namespace Game.Units;

/// <summary>
/// Base class of attack settings: delays the hit and finds targets nearby. Each unit, weapon and tower needs its own
/// instance, since it contains the state of the current attack.
/// </summary>
public abstract class AttackSetting : IDisposable
{
    private TimedCall? _startAttackTween;

    protected ICharactersController CharactersController { get; private set; } = null!;

    protected ICollectedResourceController CollectedResourceController { get; private set; } = null!;

    protected GameLoop Loop { get; private set; } = null!;

    /// <summary>The current attack range of the owner.</summary>
    public float RedefinedSplashRange { get; private set; }

    public void Construct(ICharactersController charactersController,
        ICollectedResourceController collectedResourceController, GameLoop loop)
    {
        CharactersController = charactersController;
        CollectedResourceController = collectedResourceController;
        Loop = loop;
    }

    public virtual void Dispose() => _startAttackTween?.Kill();

    public virtual void RedefineSplashRange(float value) => RedefinedSplashRange = value;

    /// <summary>Calls back after a random delay, so that units who attack together don't hit at the same time.</summary>
    /// <param name="startAttackRandomDelay">Maximum delay in seconds. Half of the attacks have no delay.</param>
    protected void DelayBeforeAttack(float startAttackRandomDelay, Action complete)
    {
        _startAttackTween?.Kill();
        _startAttackTween = Loop.Timers.After((2 * Loop.Random.NextSingle() - 1) * startAttackRandomDelay, complete);
    }

    /// <summary>Returns the enemies in a cone in front of the unit.</summary>
    protected IEnumerable<CharacterView> GetNearestEnemiesByRangeAngle(CharacterView character, float range, float angle) =>
        CharactersHelper.GetNearestTargets(character, range, CharactersController.GetTargets(character.IsEnemy), out _)
            .Where(unit => CharactersHelper.IsInCone(character.Transform.Forward,
                unit.Transform.Position - character.Transform.Position, angle));

    /// <param name="isEnemy">The side of the attacker, not of the targets.</param>
    protected IEnumerable<CharacterView> GetNearestEnemiesByRange(Vector3 position, bool isEnemy, float range) =>
        CharactersController.GetTargets(isEnemy).Where(unit => AttackHelper.IsValidAttackTarget(unit)
            && CharactersHelper.FlatDistance(position, unit.Transform.Position) <= range);

    /// <inheritdoc cref="GetNearestEnemiesByRange"/>
    protected IEnumerable<OcBuildingTarget> GetBuildingsByRange(Vector3 position, bool isEnemy, float range) =>
        CharactersController.GetNearestBuildings(position, !isEnemy).Where(building => building.DistanceTo(position) <= range);
}
