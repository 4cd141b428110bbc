using Game.Saves;
using Game.Tables;
using Game.Ui;

namespace Game.Units;

/// <summary>A kind of unit, shared by all units of this kind. Values with a setter are balanced in the table of units.</summary>
public sealed class CharacterData : DefinitionWithIcon
{
    public string Id => Name;

    public CharacterGroupData? Group { get; init; }

    /// <summary>Whether the unit has the large health bar.</summary>
    public bool IsBoss { get; init; }

    public CurrencyAmount? Price { get; init; }

    /// <summary>Dropped where the unit dies.</summary>
    public CurrencyAmount? RewardOnDeath { get; set; }

    /// <summary>Whether the hero carries the reward on his back.</summary>
    public bool ShouldUseStack { get; init; }

    public CurrencyAmount? PriceUpgrade { get; init; }

    public CharacterUpgradeData? UpgradeData { get; init; }

    public IReadOnlyList<UpgradeSequence> UpgradeSequenceList { get; init; } = [];

    public float SquadPower { get; set; }

    /// <summary>
    /// Creates the settings of attacks without a weapon. Each unit needs its own, since they contain the state of the
    /// current attack.
    /// </summary>
    public Func<IAttackSettings>? MakeAttackSettings { get; init; }

    public float SpeedMove { get; set; } = 10;

    /// <summary>Turning speed while walking, in degrees per second.</summary>
    public float NavMeshAngularSpeed { get; init; } = 300;

    public const float NavMeshAcceleration = 500;

    /// <summary>
    /// Turning speed of the hero, and of units that stand still. Usually they turn by this multiple of the remaining angle per
    /// second.
    /// </summary>
    public float SpeedRotate { get; init; } = 7;

    public float MaxHealth { get; set; } = 100;

    /// <summary>Number of steps in which the full health is restored.</summary>
    public const float HealAmount = 10;

    /// <summary>Seconds after a hit until the hero's health begins to recover.</summary>
    public const float TimeToStartHealing = 3;

    public float CollectDistance { get; init; } = 5;

    /// <summary>Damage per hit to trees, rocks and other resources.</summary>
    public float DamageObjects { get; set; } = 5;

    /// <summary>Maximum number of items on the unit's back.</summary>
    public int MaxStack { get; init; } = 5;

    /// <summary>Damage per hit to units and buildings.</summary>
    public float DamageCharacters { get; set; } = 8;

    /// <summary>Seconds between two attacks.</summary>
    public float AttackSpeed { get; set; } = 1;

    public float AttackDistance { get; set; } = 2;

    /// <summary>Distance at which an idle unit notices enemies. During a fight, it is <see cref="BattleAgroDistance"/>.</summary>
    public float IdleAgroDistance { get; init; } = 5;

    public float BattleAgroDistance { get; init; } = 5;

    public EFriendHelpMode FriendHelpMode { get; init; }

    /// <summary>
    /// Maximum distance to a friend who needs help, and to the friend's attacker. 0 means no limit for the friend, but no
    /// attacker is ever close enough then.
    /// </summary>
    public float FriendHelpDistance { get; init; }

    /// <summary>Longest path on which an enemy chases a target, in world units.</summary>
    public float MaxRouteToTarget { get; init; } = 5;

    /// <summary>Maximum distance of an enemy from his post, in world units. 0 means no limit.</summary>
    public float MaxDistanceFromBase { get; init; }

    /// <summary>Factor for the distance at which an idle enemy notices the hero.</summary>
    public float VornikAgroRadiusMult { get; init; } = 1;

    public const float LeaderKeepDistance = 2;

    /// <summary>If there are several priority targets, the one with the highest rating is attacked.</summary>
    public int AgroRating { get; init; }

    public IReadOnlyList<CharacterData> PriorityTargets { get; init; } = [];

    public float PriorityTargetAttackMultiplier { get; init; } = 1;

    public bool SwitchToAttacker { get; init; }

    public int FormationSortOrder { get; init; }

    /// <summary>Seconds that a customer stays at home between two purchases.</summary>
    public float BotDurationSleep { get; init; } = 1;

    public SoundFxData? SoundUnitSpawn { get; init; }

    public SoundFxData? SoundDamageUnit { get; init; }

    public Template? ReSpawnVfx { get; init; }

    public Template? RestoreHpVfx { get; init; }

    public Template? DeathVfx { get; init; }

    public Template? ShieldVfx { get; init; }

    public Template? GetWeaponVfx { get; init; }

    public Template? BuffVfx { get; init; }

    public string GetCaptionTemplateLocalize => "character_caption_" + Id;

    public float GetValue(EUpgradeSequenceType type, out string format)
    {
        format = type == EUpgradeSequenceType.Speed ? "#.#" : "#";
        return type switch
        {
            EUpgradeSequenceType.Damage => DamageCharacters,
            EUpgradeSequenceType.ObjectsDamage or EUpgradeSequenceType.ObjectsDamageItemTypeAxe
                or EUpgradeSequenceType.ObjectsDamageItemTypePickaxe
                or EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod
                or EUpgradeSequenceType.ObjectsDamageItemTypeScissors => DamageObjects,
            EUpgradeSequenceType.Health => MaxHealth,
            EUpgradeSequenceType.Speed => SpeedMove,
            EUpgradeSequenceType.MaxStack => MaxStack,
            _ => 0,
        };
    }

    public string GetValueFormat(EUpgradeSequenceType type)
    {
        var value = GetValue(type, out var format);
        return value.ToString(format, ExtensionsUi.NumberFormat);
    }

    public void SetData(CharacterScheme row, GameData gameData)
    {
        DamageCharacters = row.AttackDamage;
        DamageObjects = row.DamageObjects;
        AttackSpeed = row.AttackSpeed;
        AttackDistance = row.AttackDistance;
        MaxHealth = row.MaxHealth;
        SpeedMove = row.MoveSpeed;
        SquadPower = row.SquadPower;

        // Rows without a reward keep the one from the definition.
        RewardOnDeath = gameData.DeserializeCurrencyAmount(row.RewOnDeathCur, row.RewOnDeathValue) ?? RewardOnDeath;
    }
}
