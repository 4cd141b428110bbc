using Game.Equipment;
using Game.Saves;
using Game.World;
using R3;
using Utils;

namespace Game.Units;

/// <summary>Stats of the unit. They start with the values of its kind, and are changed by upgrades and equipment.</summary>
public partial class CharacterView
{
    private readonly Dictionary<EUpgradeSequenceType, ItemBonus> _itemBonuses = [];
    private readonly Subject<ECharacterParamChangeType> _onParamChange = new();

    [Inject]
    private readonly IInventoryItemsProvider _inventoryItemsProvider = null!;

    /// <summary>Raised when the damage, health or speed has changed.</summary>
    public Observable<ECharacterParamChangeType> OnParamChange => _onParamChange;

    public float MaxHealth => Blackboard.Has(BlackBoardNames.MAX_HEALTH)
        ? Blackboard.Get<float>(BlackBoardNames.MAX_HEALTH)
        : CharacterData?.MaxHealth ?? 0;

    public float DamageCharacters => Read<float>(BlackBoardNames.DAMAGE_CHARACTERS);

    /// <summary>Whether the forge has upgraded the damage.</summary>
    public bool IsForged { get; private set; }

    /// <summary>Damage per hit to trees, rocks and other resources.</summary>
    public float DamageObjects => Read<float>(BlackBoardNames.DAMAGE_OBJECTS);

    public float SpeedMove => Read<float>(BlackBoardNames.SPEED_MOVE);

    /// <summary>Factor for the hero's speed, which is set in the developer console.</summary>
    public float SpeedMoveAdditionalIncreaseFactor { get; private set; } = 1;

    /// <summary>Strength of the unit in battles, including upgrades and equipment.</summary>
    public float SquadPower => Kind.SquadPower
        * MathF.Sqrt(DamageCharacters / Kind.DamageCharacters * MaxHealth / Kind.MaxHealth);

    /// <summary>Maximum number of items on the unit's back.</summary>
    public int MaxStack
    {
        get => Read<int>(BlackBoardNames.MAX_STACK);
        set => Blackboard.Set(BlackBoardNames.MAX_STACK, value);
    }

    /// <summary>
    /// Whether the unit has a position in a formation. Soldiers who still wait to be picked up on an island have none.
    /// </summary>
    public bool IsInRanks => Read<Transform>(BlackBoardNames.SQUAD_TARGET) is not null;

    public void InitBlackboard()
    {
        var board = Blackboard;
        var kind = Kind;

        board.Set(BlackBoardNames.CHARACTER, this);
        board.Set(BlackBoardNames.NAV_MESH_AGENT, Agent);
        board.Set(BlackBoardNames.ANIMATOR, Animator);
        board.Set(BlackBoardNames.IS_ENEMY, IsEnemy);
        board.Set(BlackBoardNames.IS_STATIONARY, IsStationary);
        board.Set(BlackBoardNames.IS_TOWER_CHARACTER, IsTowerCharacter);

        board.Set(BlackBoardNames.ATTACK_SPEED, kind.AttackSpeed);
        SetUpgradeSequenceType(EUpgradeSequenceType.Speed, kind.SpeedMove, ECharacterParamChangeType.DefaultValue);
        board.Set(BlackBoardNames.SPEED_ROTATE, kind.SpeedRotate);
        var maxHealth = kind.MaxHealth * GetIslandMultiplier(static (islands, index) => islands.GetEnemyHpMultiplier(index));
        SetUpgradeSequenceType(EUpgradeSequenceType.Health, maxHealth, ECharacterParamChangeType.DefaultValue);
        board.Set(BlackBoardNames.HEAL_AMOUNT, CharacterData.HealAmount);
        board.Set(BlackBoardNames.TIME_TO_START_HEALING, CharacterData.TimeToStartHealing);
        SetUpgradeSequenceType(EUpgradeSequenceType.Damage, kind.DamageCharacters, ECharacterParamChangeType.DefaultValue);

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

        agent.Speed = kind.SpeedMove;
        agent.AngularSpeed = kind.NavMeshAngularSpeed;
        agent.Acceleration = CharacterData.NavMeshAcceleration;
    }

    /// <summary>Sets a stat. For the hero, the bonus of his equipment is added. Types that aren't stats are ignored.</summary>
    public void SetUpgradeSequenceType(EUpgradeSequenceType type, float value,
        ECharacterParamChangeType reason = ECharacterParamChangeType.Upgrade)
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
                WriteStat(type, value, reason);
                if (IsMainPlayer)
                    ApplyItemBonus(type, removesOldBonus: false);
                break;
        }
    }

    public void SetDamageObjects(float value) =>
        Blackboard.Set(BlackBoardNames.DAMAGE_OBJECTS, value + _upgradeWorkersAttack.GetValue(CharacterDataId));

    /// <summary>Applies the damage upgrade of the forge.</summary>
    public void UpgradeDamage(int level)
    {
        if (Kind.UpgradeData is not { } upgradeData)
            return;

        IsForged = true;
        var damage = DamageCharacters * upgradeData.GetForLevels(level).DamageModifier;
        SetUpgradeSequenceType(EUpgradeSequenceType.Damage, damage, ECharacterParamChangeType.ForgeZone);
    }

    public void SetSpeedMoveIncreaseFactor(float value) => SpeedMoveAdditionalIncreaseFactor = value;

    /// <summary>Fraction of the damage that the hero's armour absorbs.</summary>
    private float Protection => Math.Clamp(
        GetInventoryItemsStat(EUpgradeSequenceType.DamageDecrease) * 0.01f
        * _inventoryItemsProvider.GetInventoryItemsStatModifier(nameof(EUpgradeSequenceType.DamageDecrease)), 0, 1);

    /// <summary>Returns the sum of what all equipped items add to the stat.</summary>
    public float GetInventoryItemsStat(EUpgradeSequenceType type)
    {
        var sum = 0f;
        foreach (var item in _inventoryItemsProvider.GetEquippedItems())
            sum += _inventoryItemsProvider.GetInventoryItemsStatWithModificator(type.ToName(), item);
        return sum;
    }

    /// <param name="removesOldBonus">
    /// Whether the stat still includes the bonus of the previous equipment, which is then removed first.
    /// </param>
    /// <param name="increase">Increase of the stat without equipment.</param>
    private void ApplyItemBonus(EUpgradeSequenceType type, bool removesOldBonus, float increase = 0)
    {
        if (!_itemBonuses.TryGetValue(type, out var bonus))
        {
            bonus = new ItemBonus();
            _itemBonuses.Add(type, bonus);
        }

        var value = Read<float>(GetBlackboardName(type));
        if (removesOldBonus)
            value = bonus.Remove(value);

        value += increase;

        var itemStat = GetInventoryItemsStat(type);
        var multiplier = _inventoryItemsProvider.GetInventoryItemsStatModifier(type.ToName());
        var valueWithBonus = bonus.Apply(value, itemStat, multiplier);
        WriteStat(type, valueWithBonus, ECharacterParamChangeType.InventoryItems);
    }

    private void WriteStat(EUpgradeSequenceType type, float value, ECharacterParamChangeType reason)
    {
        Blackboard.Set(GetBlackboardName(type), value);
        if (type == EUpgradeSequenceType.Health)
        {
            Blackboard.Set(BlackBoardNames.CURRENT_HEALTH, value);
            SetHealth(value);
        }

        _onParamChange.OnNext(reason);
    }

    private static string GetBlackboardName(EUpgradeSequenceType type) => type switch
    {
        EUpgradeSequenceType.Damage => BlackBoardNames.DAMAGE_CHARACTERS,
        EUpgradeSequenceType.Health => BlackBoardNames.MAX_HEALTH,
        _ => BlackBoardNames.SPEED_MOVE,
    };

    private T? Read<T>(string name) => Blackboard.GetOrDefault<T>(name);

    /// <summary>Returns a multiplier of the current island for enemies, and 1 for all other units.</summary>
    internal float GetIslandMultiplier(Func<IslandsData, int, float> multiplier) =>
        IsEnemy ? multiplier(_gameData.GetDataBase<IslandsData>(), _sceneController.CurrentLevelIndex) : 1;

    /// <summary>The bonus of the equipment that is included in a stat, so that it can be removed again.</summary>
    private sealed class ItemBonus
    {
        private float _added;
        private float _multiplier = 1;

        public float Remove(float value) => value / _multiplier - _added;

        public float Apply(float value, float added, float multiplier)
        {
            _added = added;
            _multiplier = multiplier;
            return (value + added) * multiplier;
        }
    }
}
