/*
 * Builds the behaviour graph by which the hero decides. Hero() starts from Mortal(), which
 * declares the blackboard values, takes blows and leads from anywhere to "Dead" once health is 0
 * or less. It then adds the tasks that always run and the state "Free", and ends with Fall(),
 * which supplies the "Dead" state that Mortal() only names.
 */
using Engine.Behaviour;
using Game.Models.Character;
using Game.Tasks.Actions;
using Game.Tasks.Conditions;
using static Engine.Behaviour.Tasks;

namespace Content.Units;

/// <summary>How the units decide.</summary>
internal static class Minds
{
    /// <summary>
    /// Blows write this value and the check that holds back HealthRecovery reads it, so both must
    /// use the same key.
    /// </summary>
    private const string HealDelay = "HealDelay";
    private const string AttackTimer = "AttackTimer";

    /// <summary>Goes where the player steers. Standing still, he takes to what is beside him.</summary>
    public static BehaviourGraph Hero() => Mortal()
        .Always(new PlayerMoveOnNavMesh(), new SetMoveSpeedOnNavMeshToAnimator(), new DecrementDeltaTimeAttackTimer(),
            new DecrementDeltaTime(), new HealthRecovery().While(new CheckTimer { Timer = Var(HealDelay) }))
        .State("Free", new SetMiningTarget(), new RotationToTarget())
        .Fall();

    /// <summary>Feels blows at once, but falls only with the next update: whoever struck has finished by then.</summary>
    private static BehaviourGraph Mortal() => new BehaviourGraph()
        .Declare(HealDelay, 0f)
        .Declare(AttackTimer, 0f)
        .Declare(BlackBoardNames.IS_DEATH, false)
        .Declare(BlackBoardNames.CAN_BATTLE, false)
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Declare("LastStateIsIdle", false)
        .DeclareNone(BlackBoardNames.TARGET, BlackBoardNames.TARGET_BUILDING, BlackBoardNames.RESOURCE_OBJECT,
            BlackBoardNames.PRIORITY_TARGET, BlackBoardNames.DAMAGING, BlackBoardNames.FRIEND_DAMAGING,
            BlackBoardNames.SQUAD_TARGET)
        .On<float>(CharacterView.DAMAGE, static (runner, _) =>
        {
            var unit = runner.Get<CharacterView>()!;
            if (unit.IsDeath)
                return;
            unit.SetHealth(unit.HealthAfterApplyDamage);
            // Set, not added: with 5 seconds configured and 2 left, another blow makes it 5 again.
            runner.Blackboard.Set(HealDelay, runner.Blackboard.Get<float>(BlackBoardNames.TIME_TO_START_HEALING));
        })
        .FromAny("Dead", Is<float>(BlackBoardNames.CURRENT_HEALTH, static health => health <= 0));

    /// <summary>
    /// Belongs on every graph begun with Mortal(). IS_DEATH is set first, so it already holds true
    /// when Death() runs.
    /// </summary>
    private static BehaviourGraph Fall(this BehaviourGraph graph) => graph.State("Dead",
        Sequence(Set(BlackBoardNames.IS_DEATH, true), Do<CharacterView>(static unit => unit.Death())));
}
