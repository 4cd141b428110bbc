/*
 * Builds two state machines for workers, a new graph on each call, whose tasks and transitions
 * pass data through blackboard entries declared up front. The harvester goes from Seek to Hit once
 * the resource can be collected, and back when it no longer can. A full stack leads from either
 * state to Carry, but a missing resource does so only from Seek and only with something on the
 * stack, because Carry is left by emptying it. The porter has no such cycle of states: CAN_BATTLE,
 * false at first, switches him between Rest and a repeated round of collecting and dropping.
 */
using Game.Harvest;
using Game.Workshops;
using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>How those decide who work for the holm.</summary>
public static class WorkerMinds
{
    /// <summary>
    /// Blackboard key that the harvester's graph declares with 0. The tasks that count down, check
    /// and reset the timer are created without a key, so changing this text doesn't pass the new
    /// name to them. In Hit, each round waits for the check, triggers the attack animation and only
    /// then resets the timer, which makes the next round wait again.
    /// </summary>
    private const string AttackTimer = "AttackTimer";

    /// <summary>From the middle of a pile or a zone: neither in the goods nor on the plate.</summary>
    private const float StepAside = 1.55f;

    /// <summary>Harvests until his back is full or nothing is left, and brings it home.</summary>
    public static BehaviourGraph Harvester() => new BehaviourGraph()
        .Declare(AttackTimer, 0f)
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .DeclareNone(BlackBoardNames.RESOURCE_OBJECT, BlackBoardNames.TARGET, BlackBoardNames.TARGET_BUILDING)
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new DecrementDeltaTimeAttackTimer(), new BotSetMiningTarget(),
            Repeat(new BotHarvestCheckShowUiStockErrorView(), Wait(0.5f)))
        .State("Seek", new SetDestinationSceneObject { TransformTarget = Var(BlackBoardNames.RESOURCE_OBJECT) },
                Do<CharacterView>(static unit => unit.SetStoppingDistance(0)))
            .To("Carry", !Check<CharacterView>(static unit => unit.CanStack()))
            .To("Carry", !IsSet(BlackBoardNames.RESOURCE_OBJECT), !Check<CharacterView>(static unit => unit.IsEmptyStack()))
            .To("Hit", new CheckResourceCanCollect())
        .State("Hit", Do<CharacterView>(static unit => unit.Agent?.ResetPath()), new RotationToTarget(),
                Repeat(Until(new CheckTimer()), Do<CharacterView>(static unit => unit.SetAnimationTrigger("attack")),
                    new ResetTimer()))
            .To("Carry", !Check<CharacterView>(static unit => unit.CanStack()))
            .To("Seek", !new CheckResourceCanCollect())
        .State("Carry", Sequence(new BotHarvestMoveToStockZone { DistanceLimit = StepAside }, new BotDropLootInStockZone()))
            .To("Seek", Check<CharacterView>(static unit => unit.IsEmptyStack()));

    /// <summary>Goes between piles and those who need what lies there, as long as he is paid.</summary>
    public static BehaviourGraph Porter() => new BehaviourGraph()
        .Declare(BlackBoardNames.CAN_BATTLE, false)
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Always(new SetMoveSpeedOnNavMeshToAnimator())
        .State("Rest", Sequence(Do<CcResourceTransporter>(static porter => porter.ShowWhyIdle(isFull: false, missing: null)),
                Do<CharacterView>(static unit => unit.SetStoppingDistance(0)), new SetDestinationPoint(),
                Until(new CheckDistance { Position = Var(BlackBoardNames.SPAWN_POINT_POSITION), DistanceToTarget = 0.5f }),
                new RotationToVector { WaitActionFinish = true }))
            .To("Carry", IsTrue(BlackBoardNames.CAN_BATTLE))
        .State("Carry", Repeat(new BotTransporterMoveToCollectZone { DistanceLimit = StepAside }, new BotTransporterCollect(),
                new BotTransporterMoveToDropZone { DistanceLimit = StepAside }, new BotTransporterDrop()))
            .To("Rest", !IsTrue(BlackBoardNames.CAN_BATTLE));
}
