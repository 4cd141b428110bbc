using Game.Battle;
using Game.Equipment;
using Game.Upgrades;

namespace Game.Units;

/// <summary>What the unit is able to do. Its kind says with what it begins; upgrades and equipment change it.</summary>
public partial class CharacterView
{
    private readonly Dictionary<EUpgradeSequenceType, ItemBonus> _itemBonuses = [];

    [Inject]
    private readonly IInventoryItemsProvider _inventoryItemsProvider = null!;

    public float MaxHealth => Blackboard.Has(BlackBoardNames.MAX_HEALTH)
        ? Blackboard.Get<float>(BlackBoardNames.MAX_HEALTH) : CharacterData?.MaxHealth ?? 0;

    public float DamageCharacters => Read<float>(BlackBoardNames.DAMAGE_CHARACTERS);

    /// <summary>What a blow does to trees, rocks and the like.</summary>
    public float DamageObjects => Read<float>(BlackBoardNames.DAMAGE_OBJECTS);

    public float SpeedMove => Read<float>(BlackBoardNames.SPEED_MOVE);

    /// <summary>Multiplies the hero's speed for a while.</summary>
    public float SpeedMoveAdditionalIncreaseFactor { get; private set; } = 1;

    /// <summary>What it is worth in a battle, with all that it has learned and wears.</summary>
    public float SquadPower => Kind.SquadPower
        * MathF.Sqrt(DamageCharacters / Kind.DamageCharacters * MaxHealth / Kind.MaxHealth);

    /// <summary>Items that fit on its back.</summary>
    public int MaxStack
    {
        get => Read<int>(BlackBoardNames.MAX_STACK);
        set => Blackboard.Set(BlackBoardNames.MAX_STACK, value);
    }

    /// <summary>A soldier has his place beside others; who still waits on an island to be fetched has none.</summary>
    public bool IsInRanks => Read<Transform>(BlackBoardNames.SQUAD_TARGET) is not null;

    public void InitBlackboard()
    {
        var (board, kind) = (Blackboard, Kind);
        board.Set(BlackBoardNames.CHARACTER, this);
        board.Set(BlackBoardNames.NAV_MESH_AGENT, Agent);
        board.Set(BlackBoardNames.ANIMATOR, Animator);
        board.Set(BlackBoardNames.IS_ENEMY, IsEnemy);
        board.Set(BlackBoardNames.IS_STATIONARY, IsStationary);
        board.Set(BlackBoardNames.IS_TOWER_CHARACTER, IsTowerCharacter);
        board.Set(BlackBoardNames.ATTACK_SPEED, kind.AttackSpeed);
        SetUpgradeSequenceType(EUpgradeSequenceType.Speed, kind.SpeedMove);
        board.Set(BlackBoardNames.SPEED_ROTATE, kind.SpeedRotate);
        SetUpgradeSequenceType(EUpgradeSequenceType.Health,
            kind.MaxHealth * OfIsland(static (islands, index) => islands.GetEnemyHpMultiplier(index)));
        board.Set(BlackBoardNames.HEAL_AMOUNT, CharacterData.HealAmount);
        board.Set(BlackBoardNames.TIME_TO_START_HEALING, CharacterData.TimeToStartHealing);
        SetUpgradeSequenceType(EUpgradeSequenceType.Damage, kind.DamageCharacters);
        board.Set(BlackBoardNames.ATTACK_DISTANCE, kind.AttackDistance);
        board.Set(BlackBoardNames.IDLE_AGRO_DISTANCE, kind.IdleAgroDistance);
        board.Set(BlackBoardNames.BATTLE_AGRO_DISTANCE, kind.BattleAgroDistance);
        board.Set(BlackBoardNames.FRIEND_HELP_MODE, kind.FriendHelpMode);
        board.Set(BlackBoardNames.FRIEND_HELP_DISTANCE, kind.FriendHelpDistance);
        board.Set(BlackBoardNames.MAX_DISTANCE_FROM_BASE, kind.MaxDistanceFromBase);
        board.Set(BlackBoardNames.MAX_ROUTE_TO_TARGET, kind.MaxRouteToTarget);
        board.Set(BlackBoardNames.VORNIK_AGRO_RADIUS_MULT, kind.VornikAgroRadiusMult);
        board.Set(BlackBoardNames.LEADER_KEEP_DISTANCE, CharacterData.LeaderKeepDistance);
        board.Set(BlackBoardNames.COLLECT_DISTANCE, kind.CollectDistance);
        board.Set(BlackBoardNames.DAMAGE_OBJECTS, kind.DamageObjects);
        MaxStack = kind.MaxStack;
        board.Set(BlackBoardNames.SWITCH_TO_ATTACKER, kind.SwitchToAttacker);
        board.Set(BlackBoardNames.SPAWN_POINT_POSITION, Transform.Position);
        board.Set(BlackBoardNames.SPAWN_POINT_DIRECTION, Transform.Forward);
        board.Set(BlackBoardNames.PRIORITY_TARGET_ATTACK_MULTIPLIER, kind.PriorityTargetAttackMultiplier);
        if (board.Has(BlackBoardNames.BOT_DURATION_SLEEP))
            board.Set(BlackBoardNames.BOT_DURATION_SLEEP, kind.BotDurationSleep);
        if (Agent is not { } agent)
            return;
        (agent.Speed, agent.AngularSpeed, agent.Acceleration) =
            (kind.SpeedMove, kind.NavMeshAngularSpeed, CharacterData.NavMeshAcceleration);
    }

    /// <summary>Gives a stat another value; what the hero wears is added to it. Other types change nothing.</summary>
    public void SetUpgradeSequenceType(EUpgradeSequenceType type, float value)
    {
        switch (type)
        {
            case EUpgradeSequenceType.ObjectsDamage:
                Blackboard.Set(BlackBoardNames.DAMAGE_OBJECTS, value);
                break;
            case EUpgradeSequenceType.MaxStack:
                MaxStack = (int)value;
                break;
            case EUpgradeSequenceType.Damage or EUpgradeSequenceType.Health or EUpgradeSequenceType.Speed:
                WriteStat(type, value);
                if (IsMainPlayer)
                    ApplyItemBonus(type, undo: false);
                break;
        }
    }

    public void SetDamageObjects(float value) =>
        Blackboard.Set(BlackBoardNames.DAMAGE_OBJECTS, value + _workersAttack.GetValue(CharacterDataId));

    /// <summary>The forge has worked on its weapon.</summary>
    public void UpgradeDamage(int level)
    {
        if (Kind.UpgradeData is { } forge)
            SetUpgradeSequenceType(EUpgradeSequenceType.Damage, DamageCharacters * forge.GetForLevels(level).DamageModifier);
    }

    public void SetSpeedMoveIncreaseFactor(float value) => SpeedMoveAdditionalIncreaseFactor = value;

    /// <summary>The share of a blow that never gets through the hero's armour.</summary>
    private float Protection => Math.Clamp(
        GetInventoryItemsStat(EUpgradeSequenceType.DamageDecrease) * 0.01f
        * _inventoryItemsProvider.GetInventoryItemsStatModifier(nameof(EUpgradeSequenceType.DamageDecrease)), 0, 1);

    /// <summary>What everything that the hero wears adds to the stat.</summary>
    public float GetInventoryItemsStat(EUpgradeSequenceType type)
    {
        var sum = 0f;
        foreach (var item in _inventoryItemsProvider.GetEquippedItems())
            sum += _inventoryItemsProvider.GetInventoryItemsStatWithModificator(type.ToString(), item);
        return sum;
    }

    /// <param name="undo">The stat still holds what was worn before.</param>
    /// <param name="learned">What the stat gains besides.</param>
    private void ApplyItemBonus(EUpgradeSequenceType type, bool undo, float learned = 0)
    {
        if (!_itemBonuses.TryGetValue(type, out var bonus))
            _itemBonuses.Add(type, bonus = new ItemBonus());
        var value = Read<float>(NameOf(type));
        WriteStat(type, bonus.Change((undo ? bonus.Remove(value) : value) + learned, GetInventoryItemsStat(type),
            _inventoryItemsProvider.GetInventoryItemsStatModifier(type.ToString())));
    }

    private void WriteStat(EUpgradeSequenceType type, float value)
    {
        Blackboard.Set(NameOf(type), value);
        if (type != EUpgradeSequenceType.Health)
            return;
        Blackboard.Set(BlackBoardNames.CURRENT_HEALTH, value);
        SetHealth(value);
    }

    private static string NameOf(EUpgradeSequenceType type) => type switch
    {
        EUpgradeSequenceType.Damage => BlackBoardNames.DAMAGE_CHARACTERS,
        EUpgradeSequenceType.Health => BlackBoardNames.MAX_HEALTH,
        _ => BlackBoardNames.SPEED_MOVE,
    };

    /// <summary>What the graph has never written is nothing.</summary>
    private T? Read<T>(string name) => Blackboard.Has(name) ? Blackboard.Get<T>(name) : default;

    /// <summary>Enemies are tougher from island to island.</summary>
    internal float OfIsland(Func<IslandsData, int, float> multiplier) =>
        IsEnemy ? multiplier(_gameData.GetDataBase<IslandsData>(), _sceneController.CurrentLevelIndex) : 1;

    /// <summary>What equipment did to a stat, so that it can be taken back.</summary>
    private sealed class ItemBonus
    {
        private float _added;
        private float _multiplier = 1;

        public float Remove(float value) => value / _multiplier - _added;

        public float Change(float value, float added, float multiplier)
        {
            (_added, _multiplier) = (added, multiplier);
            return (value + added) * multiplier;
        }
    }
}
