using System.Numerics;
using Engine.Animation;
using Engine.Cameras;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>
/// A hero near a fight is never a bystander: he holds his weapon up, and wherever he can't strike himself he points at the
/// enemy and calls up his men.
/// </summary>
internal sealed class LeadsMen : SceneComponent
{
    /// <summary>Units from which he has an eye on an enemy.</summary>
    private const float Sight = 13;

    /// <summary>Degrees from the player at most: his face is seen, not his back.</summary>
    private const float InProfile = 80;

    private const float Walking = 0.05f;

    private readonly NowAndThen _calling = new(2.1f, 0.4f);
    private CharacterView? _hero;

    protected override void OnUpdate()
    {
        _hero ??= Object.GetInParents<CharacterView>();
        var foe = _hero is { IsMainPlayer: true, IsDeath: false } ? NearestFoe(_hero) : null;
        var isFighting = _hero is { IsFighting: true };
        Get<StateAnimator>()!.SetBool(FigureAnimator.OnGuard, isFighting || foe is not null);
        var lean = Get<TurnLean>()!;
        if (isFighting || foe is null || _hero!.CurrentNormalizedSpeed > Walking)
        {
            lean.Way = null;
            return;
        }

        lean.Way = Shown(foe.Transform.Position - Transform.Position);
        if (_calling.IsDue(this))
            Get<StateAnimator>()!.SetTrigger(FigureAnimator.Lead);
    }

    private static CharacterView? NearestFoe(CharacterView hero)
    {
        var battle = hero.Blackboard.Get<ICharactersController>(BlackBoardNames.CHARACTERS_CONTROLLER);
        if (battle is not { HasBattleBegun: true })
            return null;
        var (nearest, least) = ((CharacterView?)null, Sight);
        // PERF: a loop over the list itself would make something new in every frame.
        for (var i = 0; i < battle.Enemies.Count; i++)
        {
            var foe = battle.Enemies[i];
            if (!foe.Exists() || !foe.CanBeAttacked())
                continue;
            var away = CharactersHelper.FlatDistance(foe.Transform.Position, hero.Transform.Position);
            if (away < least)
                (nearest, least) = (foe, away);
        }

        return nearest;
    }

    private Vector3 Shown(Vector3 way)
    {
        var toPlayer = Loop.Module<MainCamera>().View.Position - Transform.Position;
        var camera = Rotations.Along(new Vector2(toPlayer.X, toPlayer.Z));
        var away = MathF.IEEERemainder(Rotations.Along(new Vector2(way.X, way.Z)) - camera, 360);
        return Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, camera + Math.Clamp(away, -InProfile, InProfile), 0));
    }
}
