using Game.Trade;
using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>How the units decide.</summary>
public static class Minds
{
    private const string HealDelay = "HealDelay";
    private const string AttackTimer = "AttackTimer";
    private const string LastStateIsIdle = "LastStateIsIdle";

    /// <summary>Units that stand closer than this to their place have arrived.</summary>
    private const float Arrival = 0.3f;

    /// <summary>Seconds between two looks where the enemy has gone.</summary>
    private const float Pursuit = 0.2f;

    /// <summary>Units to an enemy for whom the hero takes a step by himself: he never stops exactly before him.</summary>
    private const float Beside = 3.5f;

    /// <summary>Seconds until the last of those who storm a gate together strikes.</summary>
    private const float LongestPause = 0.8f;

    /// <summary>Seconds for which a raider looks for a shorter way before he gives up.</summary>
    private const float LostPatience = 2;

    /// <summary>Goes where the player steers. Left alone he takes on what is beside him, enemies before trees.</summary>
    public static BehaviourGraph Hero()
    {
        var isSteered = new CheckInputProvider();
        var isBeside = new CheckTargetDistance { DistanceToTarget = Beside } & Check<CharacterView>(MayStep);
        return Mortal()
            .Always(new PlayerMoveOnNavMesh(), new SetMoveSpeedOnNavMeshToAnimator(), new DecrementDeltaTimeAttackTimer(),
                new DecrementDeltaTime(), new HealthRecovery().While(new CheckTimer { Timer = Var(HealDelay) }),
                new SetTarget(), new SetBuildingTarget { DistanceToTarget = Var(BlackBoardNames.ATTACK_DISTANCE) })
            .State("Free", new SetMiningTarget(), new RotationToTarget(), new ResetNavmeshPath())
                .To("Fight", IsTrue(BlackBoardNames.CAN_BATTLE), !isSteered, new CheckTargetDistance())
                // Some strike farther than he does: he would beat down a tower while their king beats him.
                .To("Step", IsTrue(BlackBoardNames.CAN_BATTLE), !isSteered, isBeside)
                .To("Siege", IsTrue(BlackBoardNames.CAN_BATTLE), !isSteered, new CheckBuildingDistance())
                .To("Harvest", !isSteered, new CheckResourceCanCollect())
            .State("Step", Chase())
                .To("Free", isSteered | !isBeside)
                .To("Fight", new CheckTargetDistance())
            .State("Fight", Strike(BlackBoardNames.TARGET))
                .To("Free", isSteered | !new CheckTargetDistance())
            .State("Siege", Strike(BlackBoardNames.TARGET_BUILDING))
                // Those who come out of a hut are worse than the hut.
                .To("Free", isSteered | !new CheckBuildingDistance() | new CheckTargetDistance() | isBeside)
            .State("Harvest", [new SetMiningTarget(), new WorkInSight(), .. Strike(BlackBoardNames.RESOURCE_OBJECT)])
                .To("Free", isSteered | !IsSet(BlackBoardNames.RESOURCE_OBJECT) | new CheckTargetDistance() | isBeside)
            .Fall();
    }

    /// <summary>Keeps his place in the squad, and leaves it for those who come too near.</summary>
    public static BehaviourGraph Soldier() => Mortal()
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new DecrementDeltaTimeAttackTimer(), new SetTarget(),
            new SetBuildingTarget())
        .State("Rank", new SetDestinationSceneObject(), Repeat(new SetStoppingDistanceLeaderOrSquadTarget(), Wait(Pursuit)),
                Repeat(new RotationToVector(), Wait(0)).While(Stands() & IsAtHome()),
                new RotateToLeaderForward().While(Stands() & !IsAtHome()))
            .To("Chase", IsTrue(BlackBoardNames.CAN_BATTLE), IsSet(BlackBoardNames.TARGET))
            .To("Siege", IsTrue(BlackBoardNames.CAN_BATTLE), IsSet(BlackBoardNames.TARGET_BUILDING))
            .To("Parked", IsAtHome(), Check<CharacterView>(IsInPlace))
        .State("Parked", new DisableIfGameLevel(), Repeat(new RotationToVector(), Wait(0)))
            .To("Rank", !Check<CharacterView>(IsInPlace))
        .State("Chase", Chase())
            .To("Strike", new CheckTargetDistance())
            .To("Rank", !IsSet(BlackBoardNames.TARGET))
        .State("Strike", Strike(BlackBoardNames.TARGET))
            .To("Chase", !new CheckTargetDistance())
        .State("Siege", new SetDestinationSceneObject { TransformTarget = Var(BlackBoardNames.TARGET_BUILDING) })
            .To("Chase", IsSet(BlackBoardNames.TARGET))
            .To("Storm", new CheckBuildingDistance())
            .To("Rank", !IsSet(BlackBoardNames.TARGET_BUILDING))
        .State("Storm", [Do<CharacterView>(FallOutOfStep), .. Strike(BlackBoardNames.TARGET_BUILDING)])
            // A hut doesn't run away while somebody needs help.
            .To("Chase", IsSet(BlackBoardNames.TARGET))
            .To("Siege", !new CheckBuildingDistance())
        .Fall();

    /// <summary>Guards a post, hunts whom he notices, and goes back when that leads too far away.</summary>
    public static BehaviourGraph Raider() => Alert()
        .State("Post", Set(LastStateIsIdle, true), new RotationToVector { WaitActionFinish = true })
            .To("Chase", IsTrue(BlackBoardNames.CAN_BATTLE), IsSet(BlackBoardNames.TARGET), IsNearPost())
        .State("Chase", [Set(LastStateIsIdle, false), .. Chase()])
            .To("Strike", new CheckTargetDistance())
            .To("Return", !IsSet(BlackBoardNames.TARGET) | !IsNearPost() | (!new CheckRemainingDistance()).Lasting(LostPatience))
        .State("Strike", Strike(BlackBoardNames.TARGET))
            .To("Chase", !new CheckTargetDistance())
        .State("Return", Do<CharacterView>(static unit => unit.SetStoppingDistance(0)), new SetDestinationPoint())
            .To("Strike", new CheckTargetDistance())
            .To("Post", new CheckDistance { Position = Var(BlackBoardNames.SPAWN_POINT_POSITION), DistanceToTarget = 0.5f })
            // A comrade may have taken his place, or the way ends before it.
            .To("Post", Stands().Lasting(1))
        .Fall();

    /// <summary>Shoots from where he stands.</summary>
    public static BehaviourGraph Sentry() => Alert()
        .State("Post", Set(LastStateIsIdle, true))
            .To("Strike", IsTrue(BlackBoardNames.CAN_BATTLE), new CheckTargetDistance())
        .State("Strike", Strike(BlackBoardNames.TARGET))
            .To("Post", !new CheckTargetDistance())
        .Fall();

    private static BehaviourGraph Alert() => Mortal()
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new DecrementDeltaTimeAttackTimer(), new SetTarget())
        .On<CharacterView>(CharacterView.DAMAGING_EVENT, static (runner, attacker) =>
        {
            runner.Blackboard.Set(LastStateIsIdle, false);
            // At once, and until he next looks who is nearest.
            if (runner.Blackboard.Get<bool>(BlackBoardNames.SWITCH_TO_ATTACKER))
                runner.Blackboard.Set(BlackBoardNames.TARGET, attacker);
        })
        .On<CharacterView>(CharacterView.FRIEND_ATTACKED, static (runner, _) =>
            runner.Blackboard.Set(LastStateIsIdle, false));

    /// <summary>Goes shopping again and again.</summary>
    public static BehaviourGraph Buyer() => new BehaviourGraph()
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Declare(BlackBoardNames.BOT_DURATION_SLEEP, 0f)
        .DeclareNone(nameof(BotPurchase.BotVariableTarget))
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new BotRotationToVariableTarget())
        .State("Shop", Repeat(new BotTraderSetTradeTent(), new BotPurchaseMoveToTradePoint(), new BotPurchase(),
            new BotPurchaseMoveToSpawnPoint(), Wait(Var(BlackBoardNames.BOT_DURATION_SLEEP))));

    /// <summary>Fetches something at a counter of the market hall and pays for it at the desk.</summary>
    public static BehaviourGraph MarketBuyer() => new BehaviourGraph()
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Declare(BlackBoardNames.BOT_DURATION_SLEEP, 0f)
        .Declare(nameof(BotPurchaseCounter.MaxPurchaseDuration), 4f)
        .Declare(nameof(BotPurchaseCounter.IsPurchaseSuccess), false)
        .DeclareNone(nameof(BotPurchaseCounter.BotVariableTarget))
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new BotRotationToVariableTarget())
        .State("Fetch", Repeat(new BotPurchaseCounterMoveToSpawnPoint(),
                Wait(Var(BlackBoardNames.BOT_DURATION_SLEEP)), new BotCounterTraderSetCounter(),
                new BotCounterTraderMoveToCounterBuilding(), new BotPurchaseCounter()))
            .To("Pay", IsTrue(nameof(BotPurchaseCounter.IsPurchaseSuccess)))
        .State("Pay", Repeat(new BotCounterTraderSetCashier(), new BotCounterTraderMoveToCashierBuilding(),
                new BotPurchaseCashier(), Set(nameof(BotPurchaseCounter.IsPurchaseSuccess), false)))
            .To("Fetch", !IsTrue(nameof(BotPurchaseCounter.IsPurchaseSuccess)));

    /// <summary>Serves at one queue for good.</summary>
    public static BehaviourGraph Seller() => new BehaviourGraph()
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .DeclareNone(nameof(BotSellerMoveToSellPoint.BotVariableTarget))
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new BotRotationToVariableTarget())
        .State("Serve", Sequence(new BotSellerSetTradeTent(), new BotSellerMoveToSellPoint(), new BotSellerPurchaseProcess()));

    /// <summary>Feels blows at once, but falls only with the next update: whoever struck has finished by then.</summary>
    private static BehaviourGraph Mortal() => new BehaviourGraph()
        .Declare(HealDelay, 0f)
        .Declare(AttackTimer, 0f)
        .Declare(BlackBoardNames.IS_DEATH, false)
        .Declare(BlackBoardNames.CAN_BATTLE, false)
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Declare(LastStateIsIdle, false)
        .DeclareNone(BlackBoardNames.TARGET, BlackBoardNames.TARGET_BUILDING, BlackBoardNames.RESOURCE_OBJECT,
            BlackBoardNames.PRIORITY_TARGET, BlackBoardNames.DAMAGING, BlackBoardNames.FRIEND_DAMAGING,
            BlackBoardNames.SQUAD_TARGET)
        .On<float>(CharacterView.DAMAGE, static (runner, _) =>
        {
            var unit = runner.Get<CharacterView>()!;
            if (unit.IsDeath)
                return;
            unit.SetHealth(unit.HealthAfterApplyDamage);
            runner.Blackboard.Set(HealDelay, runner.Blackboard.Get<float>(BlackBoardNames.TIME_TO_START_HEALING));
        })
        .FromAny("Dead", Is<float>(BlackBoardNames.CURRENT_HEALTH, static health => health <= 0));

    private static BehaviourGraph Fall(this BehaviourGraph graph) => graph.State("Dead",
        Sequence(Set(BlackBoardNames.IS_DEATH, true), Do<CharacterView>(static unit => unit.Death())));

    private static ActionTask[] Strike(string target) =>
    [
        new KeepOnly(target), new RotationToTarget(), new ResetNavmeshPath(),
        Repeat(Until(new CheckTimer()), Do<CharacterView>(static unit => unit.SetAnimationTrigger("attack")), new ResetTimer()),
    ];

    /// <summary>Nobody draws him off a mark, away from what he aims, or round a wall.</summary>
    private static bool MayStep(CharacterView hero) => hero.Rival is { } rival
        && hero.Loop.Module<WalkableGround>().IsStraight(hero.Transform.Position, rival.Transform.Position,
            CharactersHelper.GetPathMaskWalkable)
        && !CharactersHelper.IsAtMark(hero.Transform.Position)
        && hero.Blackboard.Get<IInputProvider>(BlackBoardNames.INPUT_PROVIDER) is not { IsMoveBlocked: true };

    /// <summary>Those who reach a gate together don't strike it like one man.</summary>
    private static void FallOutOfStep(CharacterView unit)
    {
        var pause = LongestPause * (1 + Chance.Signed(unit.Transform.Position, 0)) / 2;
        unit.Blackboard.Set(AttackTimer, MathF.Max(unit.Blackboard.Get<float>(AttackTimer), pause));
    }

    /// <summary>Stops a little within reach, so that a step aside doesn't end the fight.</summary>
    private static ActionTask[] Chase() =>
    [
        Do<CharacterView>(static unit =>
            unit.SetStoppingDistance(0.8f * unit.Blackboard.Get<float>(BlackBoardNames.ATTACK_DISTANCE))),
        Repeat(new SetDestinationTarget(), Wait(Pursuit)),
    ];

    private static ConditionTask Stands() => !new CheckNormalizedSpeed();

    private static CheckPositionDistance IsNearPost() => new CheckPositionDistance { SkipZeroValue = true };

    private static ConditionTask IsAtHome() => Is<ICharactersController>(BlackBoardNames.CHARACTERS_CONTROLLER,
        static controller => controller is { SceneController.IsTravelLevel: false });

    private static bool IsInPlace(CharacterView unit) =>
        unit.Blackboard.Get<Transform>(BlackBoardNames.SQUAD_TARGET) is { } place
        && CharactersHelper.FlatDistance(place.Position, unit.Transform.Position) < Arrival;
}
