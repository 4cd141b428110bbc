using Game.Harvest;
using Game.Trade;
using Game.Units;
using static Engine.Behaviour.Tasks;

namespace Game.Behaviour;

/// <summary>Creates the behaviour graphs of workers.</summary>
public static class WorkerGraphs
{
    /// <summary>
    /// Distance that workers keep from the center of a pile or trigger zone, so that they don't stand inside. In world
    /// units.
    /// </summary>
    private const float StopDistance = 1.55f;

    /// <summary>
    /// Harvesters. They collect resources until they can't carry any more or nothing is left, and bring them home.
    /// </summary>
    public static BehaviourGraph Harvester() => new BehaviourGraph()
        .Declare(BlackBoardNames.ATTACK_TIMER, 0f)
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Declare(nameof(RotationToPoint.Point), Vector3.Zero)
        .DeclareNone(BlackBoardNames.RESOURCE_OBJECT, BlackBoardNames.TARGET, BlackBoardNames.TARGET_BUILDING)
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new DecrementDeltaTimeAttackTimer(), new BotSetMiningTarget(),
            Repeat(new BotHarvestCheckShowUiStockErrorView(), Wait(0.5f)))
        .State("Seek", new SetDestinationSceneObject { TransformTarget = Var(BlackBoardNames.RESOURCE_OBJECT) },
                Do<CharacterView>(static unit => unit.SetStoppingDistance(0)))
            .To("Carry", !Check<CharacterView>(static unit => unit.CanStack()))
            .To("Carry", !IsSet(BlackBoardNames.RESOURCE_OBJECT), !Check<CharacterView>(static unit => unit.IsEmptyStack()))
            .To("Hit", new CheckResourceCanCollect())
        .State("Hit", Do<CharacterView>(static unit => unit.Agent?.ResetPath()), new RotationToResourceObject(),
                Repeat(Until(new CheckTimer()), Do<CharacterView>(static unit => unit.SetAnimationTrigger(UnitAnimations.Attack)),
                    new ResetTimer()))
            .To("Carry", !Check<CharacterView>(static unit => unit.CanStack()))
            .To("Seek", !new CheckResourceCanCollect())
        // Workers who are pushed away while they wait for space come back.
        .State("Carry", Repeat(new BotHarvestMoveToStockZone { DistanceLimit = StopDistance },
                Until((!new CheckResourceDropDistance()).Lasting(1)).With(new BotDropLootInStockZone())), FacePoint())
            .To("Seek", Check<CharacterView>(static unit => unit.IsEmptyStack()));

    /// <summary>Porters. They carry goods from piles to the buildings that need them, as long as they are paid.</summary>
    public static BehaviourGraph Porter() => new BehaviourGraph()
        .Declare(BlackBoardNames.CAN_BATTLE, false)
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Declare(nameof(RotationToPoint.Point), Vector3.Zero)
        .Always(new SetMoveSpeedOnNavMeshToAnimator())
        .State("Rest", Sequence(Do<CcResourceTransporter>(static porter => porter.ShowWhyIdle(isFull: false, missing: null)),
                Do<CharacterView>(static unit => unit.SetStoppingDistance(0)),
                Until(new CheckAgentOnNavMesh()), new SetDestinationPoint(),
                Until(new CheckDistance { Position = Var(BlackBoardNames.SPAWN_POINT_POSITION), DistanceToTarget = 0.5f }),
                new RotationToVector { WaitActionFinish = true }))
            .To("Carry", IsTrue(BlackBoardNames.CAN_BATTLE))
        .State("Carry", Repeat(new BotTransporterMoveToCollectZone { DistanceLimit = StopDistance }, new BotTransporterCollect(),
                new BotTransporterMoveToDropZone { DistanceLimit = StopDistance }, new BotTransporterDrop()), FacePoint())
            .To("Rest", !IsTrue(BlackBoardNames.CAN_BATTLE));

    /// <summary>Turns a worker who stands beside a pile or building to it.</summary>
    private static ActionTask FacePoint() => new RotationToPoint().While(!new CheckNormalizedSpeed());
}
