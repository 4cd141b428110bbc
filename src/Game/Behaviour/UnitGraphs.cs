using Game.Harvest;
using Game.Trade;
using Game.Units;
using static Engine.Behaviour.Tasks;

namespace Game.Behaviour;

/// <summary>Creates the behaviour graphs of the hero, soldiers, enemies, customers and sellers.</summary>
public static class UnitGraphs
{
    private const string LastStateIsIdle = "LastStateIsIdle";
    private const string LastFight = "LastFight";

    /// <summary>Distance to their position in a formation at which units have arrived, in world units.</summary>
    private const float ArrivalDistance = 0.3f;

    /// <summary>Seconds between two updates of the destination while chasing a target.</summary>
    private const float ChaseInterval = 0.2f;

    /// <summary>
    /// The hero closes in by himself on enemies within this distance, in world units. Players rarely stop exactly in attack
    /// range.
    /// </summary>
    private const float AutoApproachDistance = 3.5f;

    /// <summary>
    /// The hero closes in by himself on enemies who are fighting within this distance, such as archers who shoot at his
    /// soldiers. In world units.
    /// </summary>
    private const float JoinFightDistance = 5;

    /// <summary>
    /// Longest path on which the hero closes in by himself, as a multiple of the distance limit. It leads around corners, but
    /// not around long walls.
    /// </summary>
    private const float MaxDetour = 1.5f;

    /// <summary>Maximum delay before the first attack on a building, in seconds.</summary>
    private const float MaxFirstDelay = 0.8f;

    /// <summary>Seconds for which the path to the target may be too long before an enemy gives up.</summary>
    private const float GiveUpSeconds = 2;

    /// <summary>Seconds for which an enemy who has returned to his post looks back to where he has fought.</summary>
    private const float LookBackSeconds = 2;

    /// <summary>
    /// The hero. He goes where the player steers him. Without input, he attacks enemies nearby, or else harvests resources.
    /// </summary>
    public static BehaviourGraph Hero()
    {
        var isSteered = new CheckInputProvider();
        var path = new NavigationPath();
        var isEnemyNearby = Check<CharacterView>(hero => CanApproachEnemy(hero, path));

        // The hero stays in a trigger zone where the player has left him, but walks through others on his way.
        var mayApproach = isEnemyNearby
            & Check<CharacterView>(static hero => !CharactersHelper.IsAtTriggerZone(hero.Transform.Position));

        // The hero counts as hit until a few seconds after the last hit.
        var isHit = !new CheckTimer { Timer = Var(BlackBoardNames.HEAL_DELAY) };
        var isInBattle = isHit | Check<CharacterView>(static hero => hero.AttackedUnit is { IsFighting: true });
        return Mortal()
            .Always(new SetMoveSpeedOnNavMeshToAnimator(), new PlayerMoveOnNavMesh(), new DecrementDeltaTimeAttackTimer(),
                new DecrementDeltaTime(), new HealthRecovery().While(!isHit),
                new SetTarget(), new SetBuildingTarget { DistanceToTarget = Var(BlackBoardNames.ATTACK_DISTANCE) })
            .State("Free", new SetMiningTarget(), new RotationToTarget(), new ResetNavmeshPath())
                .To("Fight", IsTrue(BlackBoardNames.CAN_BATTLE), !isSteered, new CheckTargetDistance())
                // Enemies with a longer range could hit the hero while he attacks a tower, so he approaches them first.
                .To("Step", IsTrue(BlackBoardNames.CAN_BATTLE), !isSteered, mayApproach)
                .To("Siege", IsTrue(BlackBoardNames.CAN_BATTLE), !isSteered, new CheckBuildingDistance())
                .To("Guard", !isSteered, isInBattle)
                .To("Harvest", !isSteered, new CheckResourceCanCollect())
            // The hero faces enemies whom he can't reach, such as archers behind a gate, and those who fight his soldiers a
            // few steps away. He doesn't work in the meantime.
            .State("Guard", new KeepOnly(BlackBoardNames.TARGET), new RotationToTarget().While(!isHit),
                    new RotationToTarget { Target = Var(BlackBoardNames.DAMAGING) }.While(isHit), new ResetNavmeshPath())
                .To("Free", isSteered | !isInBattle | new CheckTargetDistance() | mayApproach | new CheckBuildingDistance())
            .State("Step", [new KeepOnly(BlackBoardNames.TARGET), .. Chase()])
                .To("Free", isSteered | !isEnemyNearby)
                .To("Fight", new CheckTargetDistance())
            .State("Fight", Attack(BlackBoardNames.TARGET))
                .To("Free", isSteered | !new CheckTargetDistance())
            .State("Siege", Attack(BlackBoardNames.TARGET_BUILDING))
                // Units are attacked before buildings.
                .To("Free", isSteered | !new CheckBuildingDistance() | new CheckTargetDistance() | mayApproach)
            .State("Harvest", [new SetMiningTarget(), new KeepWorkVisible(), .. Attack(BlackBoardNames.RESOURCE_OBJECT)])
                .To("Free", isSteered | isInBattle | !IsSet(BlackBoardNames.RESOURCE_OBJECT) | new CheckTargetDistance()
                    | mayApproach)
            .AddDeath();
    }

    /// <summary>Soldiers. They stay in their formation, and leave it to attack enemies who get too close.</summary>
    public static BehaviourGraph Soldier() => Mortal()
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new DecrementDeltaTimeAttackTimer(), new SetTarget(),
            new SetBuildingTarget())
        .State("Rank", new SetDestinationSceneObject(), Repeat(new SetStoppingDistanceLeaderOrSquadTarget(), Wait(ChaseInterval)),
                Repeat(new RotationToVector(), Wait(0)).While(IsStanding() & IsAtHome()),
                // Soldiers look where the hero fights, but don't mirror each of his movements.
                new RotateToLeaderForward().While(IsStanding() & !IsAtHome()
                    & new CheckFriendTarget { Friend = Var(BlackBoardNames.LEADER) }))
            .To("Chase", IsTrue(BlackBoardNames.CAN_BATTLE), IsSet(BlackBoardNames.TARGET))
            .To("Siege", IsTrue(BlackBoardNames.CAN_BATTLE), IsSet(BlackBoardNames.TARGET_BUILDING))
            .To("Parked", IsAtHome(), Check<CharacterView>(IsInPlace))
        .State("Parked", new DisableIfGameLevel(), Repeat(new RotationToVector(), Wait(0)))
            .To("Rank", !Check<CharacterView>(IsInPlace))
        .State("Chase", Chase())
            .To("Strike", new CheckTargetDistance())
            .To("Rank", !IsSet(BlackBoardNames.TARGET))
        .State("Strike", Attack(BlackBoardNames.TARGET))
            .To("Chase", !new CheckTargetDistance())
        .State("Siege", new SetDestinationSceneObject { TransformTarget = Var(BlackBoardNames.TARGET_BUILDING) })
            .To("Chase", IsSet(BlackBoardNames.TARGET))
            .To("Storm", new CheckBuildingDistance())
            .To("Rank", !IsSet(BlackBoardNames.TARGET_BUILDING))
        .State("Storm", [Do<CharacterView>(DelayFirstAttack), .. Attack(BlackBoardNames.TARGET_BUILDING)])
            // Enemy units take priority over buildings.
            .To("Chase", IsSet(BlackBoardNames.TARGET))
            .To("Siege", !new CheckBuildingDistance())
        .AddDeath();

    /// <summary>
    /// Enemies who guard a post. They chase units that they notice, and return when this leads them too far away.
    /// </summary>
    public static BehaviourGraph Raider() => Enemy()
        .Declare(LastFight, Vector3.Zero)
        .State("Post", Set(LastStateIsIdle, true), new RotationToVector { WaitActionFinish = true })
            .To("Chase", IsTrue(BlackBoardNames.CAN_BATTLE), IsSet(BlackBoardNames.TARGET), IsNearPost())
        .State("Chase", [Set(LastStateIsIdle, false), .. Chase()])
            .To("Strike", new CheckTargetDistance())
            .To("Return", !IsSet(BlackBoardNames.TARGET) | !IsNearPost() | (!new CheckRemainingDistance()).Lasting(GiveUpSeconds))
        .State("Strike", Attack(BlackBoardNames.TARGET))
            .To("Chase", !new CheckTargetDistance())
        .State("Return", Do<CharacterView>(static unit => unit.SetStoppingDistance(0)), new SetDestinationPoint(),
                new SetVariableTransform { Value = Var(LastFight) })
            .To("Strike", new CheckTargetDistance())
            .To("LookBack", new CheckDistance { Position = Var(BlackBoardNames.SPAWN_POINT_POSITION), DistanceToTarget = 0.5f })
            // Another unit may stand there, or the path may end before the post.
            .To("LookBack", IsStanding().Lasting(1))
        .State("LookBack", Sequence(Set(LastStateIsIdle, true), new RotationToPoint { Point = Var(LastFight) },
                Wait(LookBackSeconds)))
            .To("Chase", IsTrue(BlackBoardNames.CAN_BATTLE), IsSet(BlackBoardNames.TARGET), IsNearPost())
            .OnSuccess("Post")
        .AddDeath();

    /// <summary>Enemies who attack from a fixed position.</summary>
    public static BehaviourGraph Sentry() => Enemy()
        .State("Post", Set(LastStateIsIdle, true), new RotationToTarget().While(new CheckAgroDistance()))
            .To("Strike", IsTrue(BlackBoardNames.CAN_BATTLE), new CheckTargetDistance())
        .State("Strike", Attack(BlackBoardNames.TARGET))
            .To("Post", !new CheckTargetDistance())
        .AddDeath();

    /// <summary>Common part of all enemies.</summary>
    private static BehaviourGraph Enemy() => Mortal()
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new DecrementDeltaTimeAttackTimer(), new SetTarget())
        .On<CharacterView>(CharacterView.DAMAGING_EVENT, static (runner, attacker) =>
        {
            runner.Blackboard.Set(LastStateIsIdle, false);

            // Takes effect immediately, until SetTarget selects the next target.
            if (runner.Blackboard.Get<bool>(BlackBoardNames.SWITCH_TO_ATTACKER))
                runner.Blackboard.Set(BlackBoardNames.TARGET, attacker);
        })
        .On<CharacterView>(CharacterView.FRIEND_ATTACKED, static (runner, _) =>
            runner.Blackboard.Set(LastStateIsIdle, false));

    /// <summary>Customers who buy at market stalls again and again.</summary>
    public static BehaviourGraph Buyer() => new BehaviourGraph()
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Declare(BlackBoardNames.BOT_DURATION_SLEEP, 0f)
        .DeclareNone(nameof(BotPurchase.BotVariableTarget))
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new BotRotationToVariableTarget())
        .State("Shop", Repeat(new BotTraderSetTradeTent(), new BotPurchaseMoveToTradePoint(), new BotPurchase(),
            new BotPurchaseMoveToSpawnPoint(), Wait(Var(BlackBoardNames.BOT_DURATION_SLEEP))));

    /// <summary>Customers of the market hall. They fetch goods at a counter and pay at the cash desk.</summary>
    public static BehaviourGraph MarketBuyer() => new BehaviourGraph()
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .Declare(BlackBoardNames.BOT_DURATION_SLEEP, 0f)
        .Declare(nameof(BotPurchaseCounter.MaxPurchaseDuration), 4f)
        .Declare(nameof(BotPurchaseCounter.IsPurchaseSuccess), false)
        .Declare(nameof(BotPurchaseCounter.HasActivePurchaseProcess), false)
        .DeclareNone(nameof(BotPurchaseCounter.BotVariableTarget))
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new BotRotationToVariableTarget())
        .State("Fetch", Repeat(new BotPurchaseCounterMoveToSpawnPoint(),
                Wait(Var(BlackBoardNames.BOT_DURATION_SLEEP)), new BotCounterTraderSetCounter(),
                new BotCounterTraderMoveToCounterBuilding(), new BotPurchaseCounter()))
            .To("Pay", IsTrue(nameof(BotPurchaseCounter.IsPurchaseSuccess)))
        .State("Pay", Repeat(new BotCounterTraderSetCashier(), new BotCounterTraderMoveToCashierBuilding(),
                new BotPurchaseCashier(), Set(nameof(BotPurchaseCounter.IsPurchaseSuccess), false)))
            .To("Fetch", !IsTrue(nameof(BotPurchaseCounter.IsPurchaseSuccess)));

    /// <summary>Sellers. Each of them always serves the same queue.</summary>
    public static BehaviourGraph Seller() => new BehaviourGraph()
        .Declare(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0f)
        .DeclareNone(nameof(BotSellerMoveToSellPoint.BotVariableTarget))
        .Always(new SetMoveSpeedOnNavMeshToAnimator(), new BotRotationToVariableTarget())
        .State("Serve", Sequence(new BotSellerSetTradeTent(), new BotSellerMoveToSellPoint(), new BotSellerPurchaseProcess()));

    /// <summary>
    /// Common part of all units that can die. Damage is applied at once, but the unit only dies in its next update, when the
    /// attacker's code has finished.
    /// </summary>
    private static BehaviourGraph Mortal() => new BehaviourGraph()
        .Declare(BlackBoardNames.HEAL_DELAY, 0f)
        .Declare(BlackBoardNames.ATTACK_TIMER, 0f)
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
            var healDelay = runner.Blackboard.Get<float>(BlackBoardNames.TIME_TO_START_HEALING);
            runner.Blackboard.Set(BlackBoardNames.HEAL_DELAY, healDelay);

            // A paused unit needs one more update to die.
            if (unit.Health.Value <= 0)
                runner.Start();
        })
        .FromAny("Dead", Is<float>(BlackBoardNames.CURRENT_HEALTH, static health => health <= 0));

    /// <summary>Adds the state in which a unit dies.</summary>
    private static BehaviourGraph AddDeath(this BehaviourGraph graph) => graph.State("Dead",
        Sequence(Set(BlackBoardNames.IS_DEATH, true), Do<CharacterView>(static unit => unit.Death())));

    /// <summary>
    /// Attacks the target again and again. <see cref="CharacterView.SetAnimationTrigger"/> doesn't only play the animation: it
    /// starts the attack, which hits in the middle of the animation.
    /// </summary>
    private static ActionTask[] Attack(string target) =>
    [
        new KeepOnly(target), new RotationToTarget(), new ResetNavmeshPath(),
        Repeat(Until(new CheckTimer()), Do<CharacterView>(static unit => unit.SetAnimationTrigger(UnitAnimations.Attack)),
            new ResetTimer()),
    ];

    /// <summary>
    /// Whether the hero can approach the nearest enemy by himself: one beside him, one who fights a few steps away, or any
    /// within the range of an archer who hits him. He doesn't interrupt the aiming of the ballista, or walk around a long wall.
    /// </summary>
    /// <param name="path">Receives the path. Reused, since this is checked in every frame of a fight.</param>
    private static bool CanApproachEnemy(CharacterView hero, NavigationPath path)
    {
        if (hero.AttackedUnit is not { } enemy
            || hero.Blackboard.Get<IInputProvider>(BlackBoardNames.INPUT_PROVIDER) is { IsMoveBlocked: true })
        {
            return false;
        }

        var from = hero.Transform.Position;
        var to = enemy.Transform.Position;

        // Raiders who haven't noticed the hero yet may stand nearer than the archer who hits him.
        var attacker = hero.Blackboard.Get<CharacterView>(BlackBoardNames.DAMAGING);
        var isHit = attacker.Exists() && attacker is { IsFighting: true, IsTowerCharacter: false }
            && attacker.AttackedUnit == hero;
        var attackerRange = isHit ? attacker!.Blackboard.Get<float>(BlackBoardNames.ATTACK_DISTANCE) : 0;
        var range = MathF.Max(enemy.IsFighting ? JoinFightDistance : AutoApproachDistance, attackerRange);
        return Vector3.Distance(from, to) <= range && HasPath(maxLength: MaxDetour * range);

        bool HasPath(float maxLength) => hero.Loop.Module<WalkableGround>().FindPath(from, to,
            CharactersHelper.GetPathMaskWalkable, path, maxLength) == PathStatus.Complete;
    }

    /// <summary>Delays the first attack, so that soldiers who reach a gate together don't attack in step.</summary>
    private static void DelayFirstAttack(CharacterView unit)
    {
        var delay = MaxFirstDelay * (1 + SeededRandom.Signed(unit.Transform.Position, 0)) / 2;
        var remainingSeconds = unit.Blackboard.Get<float>(BlackBoardNames.ATTACK_TIMER);
        unit.Blackboard.Set(BlackBoardNames.ATTACK_TIMER, MathF.Max(remainingSeconds, delay));
    }

    /// <summary>
    /// Follows the target until it is well within attack range, so that the fight continues if the target takes a step.
    /// </summary>
    private static ActionTask[] Chase() =>
    [
        Do<CharacterView>(static unit =>
            unit.SetStoppingDistance(0.8f * unit.Blackboard.Get<float>(BlackBoardNames.ATTACK_DISTANCE))),
        Repeat(new SetDestinationTarget(), Wait(ChaseInterval)),
    ];

    private static ConditionTask IsStanding() => !new CheckNormalizedSpeed();

    private static CheckPositionDistance IsNearPost() => new CheckPositionDistance { SkipZeroValue = true };

    private static ConditionTask IsAtHome() => Is<ICharactersController>(BlackBoardNames.CHARACTERS_CONTROLLER,
        static controller => controller is { SceneController.IsTravelLevel: false });

    private static bool IsInPlace(CharacterView unit) =>
        unit.Blackboard.Get<Transform>(BlackBoardNames.SQUAD_TARGET) is { } squadTarget
        && CharactersHelper.FlatDistance(squadTarget.Position, unit.Transform.Position) < ArrivalDistance;
}
