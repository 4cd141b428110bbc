/*
 * Holds the string keys under which a unit's state is kept on its blackboard.
 * CharacterView.InitBlackboard writes the starting values, CharacterFactory adds the controller,
 * input provider and leader once the graph has started, and CharacterView reads and changes stats
 * under the same keys. A key carries no type, so the code that writes a value and the code that
 * reads it must agree on one.
 */
namespace Game.Units;

/// <summary>Names of the variables on the blackboards of units.</summary>
public static class BlackBoardNames
{
    public const string CHARACTER = "Character";
    public const string NAV_MESH_AGENT = "NavMeshAgent";
    public const string ANIMATOR = "Animator";
    public const string IS_ENEMY = "IsEnemy";
    public const string IS_STATIONARY = "IsStationary";
    public const string IS_TOWER_CHARACTER = "IsTowerCharacter";

    /// <summary>Seconds between two attacks.</summary>
    public const string ATTACK_SPEED = "AttackSpeed";

    public const string SPEED_MOVE = "SpeedMove";
    public const string SPEED_ROTATE = "SpeedRotate";
    /// <summary>
    /// SetHealth only lowers this value, so WriteStat and RestoreHp also write it directly. While
    /// the unit is invulnerable, SetHealth puts it back to Health.Value.
    /// </summary>
    public const string CURRENT_HEALTH = "CurrentHealth";
    /// <summary>
    /// For an enemy, InitBlackboard multiplies the kind's value by the island's multiplier: 100 *
    /// 1.5 gives 150.
    /// </summary>
    public const string MAX_HEALTH = "MaxHealth";
    public const string HEAL_AMOUNT = "HealAmount";
    public const string TIME_TO_START_HEALING = "TimeToStartHealing";
    /// <summary>
    /// Includes the hero's equipment: 8 from the kind, 2 from items and a multiplier of 1.5 give (8
    /// + 2) * 1.5 = 15.
    /// </summary>
    public const string DAMAGE_CHARACTERS = "DamageCharacters";
    public const string ATTACK_DISTANCE = "AttackDistance";
    public const string IDLE_AGRO_DISTANCE = "IdleAgroDistance";
    public const string BATTLE_AGRO_DISTANCE = "BattleAgroDistance";
    public const string FRIEND_HELP_MODE = "FriendHelpMode";
    public const string FRIEND_HELP_DISTANCE = "FriendHelpDistance";
    public const string MAX_DISTANCE_FROM_BASE = "MaxDistanceFromBase";
    public const string MAX_ROUTE_TO_TARGET = "MaxRouteToTarget";
    public const string VORNIK_AGRO_RADIUS_MULT = "VornikAgroRadiusMult";
    public const string LEADER_KEEP_DISTANCE = "LeaderKeepDistance";
    public const string COLLECT_DISTANCE = "CollectDistance";
    public const string DAMAGE_OBJECTS = "DamageObjects";
    /// <summary>
    /// Stored as an int; upgrades are cast from float, so 7.9 becomes 7.
    /// </summary>
    public const string MAX_STACK = "MaxStack";
    public const string SWITCH_TO_ATTACKER = "SwitchToAttacker";
    public const string SPAWN_POINT_POSITION = "SpawnPointPosition";
    public const string SPAWN_POINT_DIRECTION = "SpawnPointDirection";
    public const string PRIORITY_TARGET_ATTACK_MULTIPLIER = "PriorityTargetAttackMultiplier";
    /// <summary>
    /// InitBlackboard sets it only on boards that already have this variable.
    /// </summary>
    public const string BOT_DURATION_SLEEP = "BotDurationSleep";
    /// <summary>
    /// ApplyDamage writes it only if the attacker is a CharacterView, so other damage leaves the
    /// previous attacker here.
    /// </summary>
    public const string DAMAGING = "Damaging";
    public const string IS_DEATH = "IsDeath";
    public const string CURRENT_NORMALIZED_SPEED = "CurrentNormalizedSpeed";
    public const string CAN_BATTLE = "CanBattle";
    public const string TARGET_BUILDING = "TargetBuilding";
    public const string TARGET = "Target";
    public const string RESOURCE_OBJECT = "ResourceObject";
    public const string PRIORITY_TARGET = "PriorityTarget";

    /// <summary>Seconds until the unit can attack again.</summary>
    public const string ATTACK_TIMER = "AttackTimer";

    /// <summary>Seconds until the health of the hero begins to recover.</summary>
    public const string HEAL_DELAY = "HealDelay";

    // Set by the code that controls the unit.

    public const string CHARACTERS_CONTROLLER = "CharactersController";
    /// <summary>
    /// CharacterFactory sets null for units other than the hero.
    /// </summary>
    public const string INPUT_PROVIDER = "InputProvider";
    public const string LEADER = "Leader";

    /// <summary>The transform that the unit follows: its position in a formation, or another unit.</summary>
    public const string SQUAD_TARGET = "SquadTarget";

    public const string HAS_LEADER_SQUAD_FORMATION = "HasLeaderSquadFormation";

    /// <summary>The unit that has attacked a friend.</summary>
    public const string FRIEND_DAMAGING = "FriendDamaging";
}
