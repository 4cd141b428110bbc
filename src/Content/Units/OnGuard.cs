using Game.Units;

namespace Content.Units;

/// <summary>
/// Near a fight nobody is a bystander: whoever has an enemy in sight holds his weapon up, also on his way and between two
/// blows.
/// </summary>
internal sealed class OnGuard : SceneComponent
{
    /// <summary>
    /// Units from which one has an eye on an enemy. Who threatens somebody farther off seems to threaten nobody.
    /// </summary>
    private const float Sight = 12;

    /// <summary>Units between a hero and whom he strikes.</summary>
    private const float Duel = 4;

    private readonly NowAndThen _looking = new(0.4f, 0.1f);
    private CharacterView? _unit;
    private SceneComponent? _rival;
    private Posture? _rivalsBody;

    /// <summary>The hero strikes him.</summary>
    public bool IsStruckByHero { get; private set; }

    /// <summary>He goes for a building.</summary>
    public bool IsAtWall => _rival is OcBuildingTarget;

    /// <summary>From where he is seen to where his rival is: people make room for one another. Null without a rival.</summary>
    public Vector3? ToRival => _rival.Exists()
        ? _rival.Transform.Position + Aside(_rivalsBody) - Transform.Position - Aside(Get<Posture>())
        : null;

    protected override void OnUpdate()
    {
        _unit ??= Object.GetInParents<CharacterView>();
        if (_unit is not { HasInit: true }
            || _unit.Blackboard.Get<ICharactersController>(BlackBoardNames.CHARACTERS_CONTROLLER) is not { } battle)
            return;
        var rival = battle is { IsBattleDecided: false } && _unit is { CanBattle: true, IsDeath: false }
            ? FindRival(_unit, battle)
            : null;
        IsStruckByHero = rival is CharacterView { IsMainPlayer: true, IsFighting: true } hero && hero.Rival == _unit;
        if (rival != _rival)
            (_rival, _rivalsBody) = (rival, (rival as CharacterView)?.Object.GetInChildren<Posture>());
        Get<StateAnimator>()!.SetBool(FigureAnimator.OnGuard, rival is not null);
    }

    /// <summary>The hero who strikes him, whom or what he goes for, or else who is near.</summary>
    private SceneComponent? FindRival(CharacterView unit, ICharactersController battle)
    {
        // The rules may have him strike a soldier: nobody would see more than a foe who looks past the hero.
        if (unit.IsEnemy && battle.PlayerMain is { IsFighting: true } hero && hero.Exists() && hero.Rival == unit
            && CharactersHelper.FlatDistance(hero.Transform.Position, unit.Transform.Position) < Duel)
            return hero;
        if (unit.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is { } foe && foe.Exists())
            return foe;
        if (unit.Blackboard.Get<OcBuildingTarget>(BlackBoardNames.TARGET_BUILDING) is { } building && building.Exists())
            return building;
        return _looking.IsDue(this) ? Nearest(unit, battle.GetTargets(unit.IsEnemy)) : _rival.Exists() ? _rival : null;
    }

    private static Vector3 Aside(Posture? body) => body.Exists() ? body.Aside : default;

    private static CharacterView? Nearest(CharacterView unit, IReadOnlyList<CharacterView> foes)
    {
        var (nearest, least) = ((CharacterView?)null, Sight);
        // PERF: a loop over the list itself would make something new each time.
        for (var i = 0; i < foes.Count; i++)
        {
            var foe = foes[i];
            if (!foe.Exists() || !foe.CanBeAttacked())
                continue;
            var away = CharactersHelper.FlatDistance(foe.Transform.Position, unit.Transform.Position);
            if (away < least)
                (nearest, least) = (foe, away);
        }

        return nearest;
    }
}
