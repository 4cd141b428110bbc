using Game.Units;

namespace Content.Units;

/// <summary>Lets units hold up their weapon while there is an enemy nearby, also while they walk and between two blows.</summary>
internal sealed class RaisesWeapon : SceneComponent
{
    /// <summary>Maximum distance to an enemy in world units. Beyond it, it wouldn't be clear whom the unit threatens.</summary>
    private const float MaxEnemyDistance = 12;

    /// <summary>Maximum distance between the hero and a unit that he attacks, in world units.</summary>
    private const float MaxDuelDistance = 4;

    private readonly IrregularTimer _searchTimer = new(0.4f, 0.1f);
    private CharacterView? _unit;
    private SceneComponent? _opponent;
    private Posture? _opponentPosture;

    /// <summary>Whether the hero is attacking this unit.</summary>
    public bool IsAttackedByHero { get; private set; }

    public bool IsAttackingBuilding => _opponent is OcBuildingTarget;

    /// <summary>
    /// Vector from the unit to its opponent. Both positions are the visible ones, as people step aside. Null without an
    /// opponent.
    /// </summary>
    public Vector3? ToOpponent => _opponent.Exists()
        ? _opponent.Transform.Position + OffsetOf(_opponentPosture) - Transform.Position - OffsetOf(Get<Posture>())
        : null;

    protected override void OnUpdate()
    {
        _unit ??= Object.GetInParents<CharacterView>();
        if (_unit is not { HasInit: true }
            || _unit.Blackboard.Get<ICharactersController>(BlackBoardNames.CHARACTERS_CONTROLLER) is not { } charactersController)
        {
            return;
        }

        var opponent = charactersController is { IsBattleDecided: false } && _unit is { CanBattle: true, IsDeath: false }
            ? FindOpponent(_unit, charactersController)
            : null;
        IsAttackedByHero = opponent is CharacterView { IsMainPlayer: true, IsFighting: true } hero && hero.AttackedUnit == _unit;
        if (opponent != _opponent)
        {
            _opponent = opponent;
            _opponentPosture = (opponent as CharacterView)?.Object.GetInChildren<Posture>();
        }

        Get<StateAnimator>()!.SetBool(FigureAnimator.OnGuard, opponent is not null);
    }

    /// <summary>Returns the hero if he attacks this unit, otherwise its target or, without one, an enemy nearby.</summary>
    private SceneComponent? FindOpponent(CharacterView unit, ICharactersController charactersController)
    {
        // The unit may actually attack a soldier. But if it didn't face the hero, it would seem to ignore him.
        if (unit.IsEnemy && charactersController.PlayerMain is { IsFighting: true } hero && hero.Exists()
            && hero.AttackedUnit == unit
            && CharactersHelper.FlatDistance(hero.Transform.Position, unit.Transform.Position) < MaxDuelDistance)
        {
            return hero;
        }

        if (unit.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is { } enemy && enemy.Exists())
            return enemy;
        if (unit.Blackboard.Get<OcBuildingTarget>(BlackBoardNames.TARGET_BUILDING) is { } building && building.Exists())
            return building;

        if (_searchTimer.Advance(this))
            return FindNearest(unit, charactersController.GetTargets(unit.IsEnemy));

        return _opponent.Exists() ? _opponent : null;
    }

    private static Vector3 OffsetOf(Posture? body) => body.Exists() ? body.Offset : default;

    private static CharacterView? FindNearest(CharacterView unit, IReadOnlyList<CharacterView> enemies)
    {
        var nearest = (CharacterView?)null;
        var minDistance = MaxEnemyDistance;

        // PERF: a foreach loop over the interface would allocate.
        for (var i = 0; i < enemies.Count; i++)
        {
            var enemy = enemies[i];
            if (!enemy.Exists() || !enemy.CanBeAttacked())
                continue;

            var distance = CharactersHelper.FlatDistance(enemy.Transform.Position, unit.Transform.Position);
            if (distance < minDistance)
            {
                nearest = enemy;
                minDistance = distance;
            }
        }

        return nearest;
    }
}
