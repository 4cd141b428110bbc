namespace Game.Units;

/// <summary>
/// Selects the unit to attack: a priority target in range, or else the nearest unit. PERF: only on islands, and only a few
/// times per second, as many units do this.
/// </summary>
public sealed class SetTarget : ActionTask<CharacterView>
{
    /// <summary>Time between two searches by an enemy unit, in thirtieths of a second.</summary>
    private const int EnemySearchInterval = 20;

    /// <summary>Time between two searches by the hero or a soldier, in thirtieths of a second.</summary>
    private const int PlayerSearchInterval = 15;

    private ICharactersController? _charactersController;

    public Parameter<bool> IsEnemy { get; init; } = Bound<bool>();

    public Parameter<ICharactersController> CharactersController { get; init; } = Bound<ICharactersController>();

    public Parameter<CharacterView> Target { get; init; } = Bound<CharacterView>();

    /// <summary>The unit that has attacked this one last.</summary>
    public Parameter<CharacterView> Damaging { get; init; } = Bound<CharacterView>();

    /// <summary>The unit that has attacked a friend.</summary>
    public Parameter<CharacterView> FriendDamaging { get; init; } = Bound<CharacterView>();

    public Parameter<CharacterView> PriorityTarget { get; init; } = Bound<CharacterView>();

    /// <summary>Whether the unit wasn't fighting before.</summary>
    public Parameter<bool> LastStateIsIdle { get; init; } = Bound<bool>();

    public Parameter<float> AttackDistance { get; init; } = Bound<float>();

    public Parameter<float> IdleAgroDistance { get; init; } = Bound<float>();

    public Parameter<float> BattleAgroDistance { get; init; } = Bound<float>();

    /// <summary>Factor for the distance at which an idle enemy notices the hero.</summary>
    public Parameter<float> VornikAgroRadiusMult { get; init; } = Bound<float>();

    public Parameter<float> FriendHelpDistance { get; init; } = Bound<float>();

    private CharacterView? Hero => _charactersController!.PlayerMain is { } hero && hero.Exists() ? hero : null;

    protected override void OnInit() => _charactersController = CharactersController.Value;

    protected override void OnUpdate()
    {
        if (_charactersController is not { SceneController.IsTravelLevel: true } controller
            || !Clock.EveryThirtieths(IsEnemy.Value ? EnemySearchInterval : PlayerSearchInterval, Agent.Entity.CreationIndex))
        {
            return;
        }

        var candidates = controller.GetTargets(IsEnemy.Value);
        PriorityTarget.Value = null;
        Target.Value = candidates.Count > 0 && Agent.CanBeAttacked() ? ChooseTarget(candidates) : null;
    }

    private CharacterView? ChooseTarget(IReadOnlyList<CharacterView> candidates)
    {
        var range = MathF.Max(LastStateIsIdle.Value ? IdleAgroDistance.Value : BattleAgroDistance.Value,
            AttackDistance.Value);
        var inRange = FindInRange(candidates, range, out var nearest);

        if (nearest is null && FindAttackerOfFriend() is { } attacker && !inRange.Contains(attacker))
        {
            inRange.Add(attacker);
            nearest = attacker;
        }

        if (ChoosePriorityTarget(inRange) is { } priorityTarget)
        {
            PriorityTarget.Value = priorityTarget;
            return priorityTarget;
        }

        var target = IsDrawnToHero(candidates, range) ? Hero : nearest;
        return target is not null && IsWithinReach(target) ? target : null;
    }

    /// <summary>
    /// Finds possible targets. Units on towers can only be hit by projectiles. Units with ranged weapons only attack the
    /// hero if there is no other target.
    /// </summary>
    private List<CharacterView> FindInRange(IReadOnlyList<CharacterView> candidates, float range,
        out CharacterView? nearest)
    {
        if (Agent.GetAttackSetting() is not { ShouldAttackTowerCharactersFirst: true })
        {
            return CharactersHelper.GetNearestTargets(Agent, range, candidates, out nearest,
                CharactersHelper.CharacterNonTower);
        }

        var unitsWithoutHero = CharactersHelper.GetNearestTargets(Agent, range, candidates, out nearest,
            static unit => !unit.IsMainPlayer);
        if (nearest is not null)
            return unitsWithoutHero;

        return CharactersHelper.GetNearestTargets(Agent, range, candidates, out nearest);
    }

    /// <summary>Returns the unit that has attacked a friend, unless it is too far away.</summary>
    private CharacterView? FindAttackerOfFriend()
    {
        // Fallen units whose squad had an infirmary are only hidden, and still exist.
        if (FriendDamaging.Value is not { } attacker || !attacker.Exists() || attacker.IsDeath)
            return null;

        return DistanceTo(attacker) < FriendHelpDistance.Value ? attacker : null;
    }

    /// <summary>
    /// Whether the target is in attack range or can be reached on foot. Otherwise, units on both sides of a closed gate
    /// would wait there forever instead of attacking the gate.
    /// </summary>
    private bool IsWithinReach(CharacterView target) =>
        DistanceTo(target) <= AttackDistance.Value + target.AttackDistanceOffset
        || CharactersHelper.HasPath(Transform.Position, target.Transform.Position, CharactersHelper.GetPathMaskWalkable);

    private CharacterView? ChoosePriorityTarget(List<CharacterView> inRange)
    {
        CharacterView? best = null;
        foreach (var kind in Agent.CharacterData?.PriorityTargets ?? [])
        {
            var candidate = inRange.Find(unit => unit.CharacterDataId == kind.Id);
            if (candidate is null || Hero is not { } hero || candidate == hero || !IsWithinReach(candidate))
                continue;

            if (best is null || kind.AgroRating >= best.CharacterData!.AgroRating)
                best = candidate;
        }

        return best;
    }

    /// <summary>Whether an enemy attacks the hero because he is alone. Enemies then notice him from a greater distance.</summary>
    private bool IsDrawnToHero(IReadOnlyList<CharacterView> candidates, float range)
    {
        if (!IsEnemy.Value || candidates.Count != 1 || Hero is not { } hero || !hero.CanBeAttacked())
            return false;

        var distance = DistanceTo(hero);
        var agroDistance = CharactersHelper.GetAgroDistanceToMainPlayer(LastStateIsIdle.Value, IdleAgroDistance.Value,
            BattleAgroDistance.Value, AttackDistance.Value, VornikAgroRadiusMult.Value);
        return distance < agroDistance || distance < range && Damaging.Value == hero;
    }

    private float DistanceTo(CharacterView unit) => Vector3.Distance(unit.Transform.Position, Transform.Position);
}
