using Game.Harvest;
using Game.Workshops;
using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Creates the behaviour graphs of workers.</summary>
public static class WorkerGraphs
{
    private const string AttackTimer = "AttackTimer";

    /// <summary>
    /// Distance that workers keep from the center of a pile or trigger zone, so that they don't stand inside. In world
    /// units.
    /// </summary>
    private const float StopDistance = 1.55f;

    /// <summary>
    /// Harvesters. They collect resources until they can't carry any more or nothing is left, and bring them home.
    /// </summary>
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
        .State("Carry", Sequence(new BotHarvestMoveToStockZone { DistanceLimit = StopDistance }, new BotDropLootInStockZone()))
            .To("Seek", Check<CharacterView>(static unit => unit.IsEmptyStack()));

    /// <summary>Porters. They carry goods from piles to the buildings that need them, as long as they are paid.</summary>
    public static BehaviourGraph Porter() => new BehaviourGraph()
        .Declare(BlackBoardNames.CAN_BATTLE, false)
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Always(new SetMoveSpeedOnNavMeshToAnimator())
        .State("Rest", Sequence(Do<CcResourceTransporter>(static porter => porter.ShowWhyIdle(isFull: false, missing: null)),
                Do<CharacterView>(static unit => unit.SetStoppingDistance(0)), new SetDestinationPoint(),
                Until(new CheckDistance { Position = Var(BlackBoardNames.SPAWN_POINT_POSITION), DistanceToTarget = 0.5f }),
                new RotationToVector { WaitActionFinish = true }))
            .To("Carry", IsTrue(BlackBoardNames.CAN_BATTLE))
        .State("Carry", Repeat(new BotTransporterMoveToCollectZone { DistanceLimit = StopDistance }, new BotTransporterCollect(),
                new BotTransporterMoveToDropZone { DistanceLimit = StopDistance }, new BotTransporterDrop()))
            .To("Rest", !IsTrue(BlackBoardNames.CAN_BATTLE));
}
