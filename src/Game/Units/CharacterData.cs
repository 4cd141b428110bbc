using System.Globalization;
using Game.Effects;
using Game.Goods;
using Game.Tables;
using Game.Upgrades;

namespace Game.Units;

/// <summary>A kind of unit. All units of a kind share it; the units table balances the numbers that can be set.</summary>
public sealed class CharacterData : PicturedDefinition
{
    public string Id => Name;

    public CharacterGroupData? Group { get; init; }

    /// <summary>Shows the big health bar.</summary>
    public bool IsBoss { get; init; }

    public CurrencyAmount? Price { get; init; }

    /// <summary>Dropped where the unit falls.</summary>
    public CurrencyAmount? RewardOnDeath { get; set; }

    /// <summary>The reward is picked up onto the hero's back.</summary>
    public bool ShouldUseStack { get; init; }

    public CurrencyAmount? PriceUpgrade { get; init; }

    public CharacterUpgradeData? UpgradeData { get; init; }

    public IReadOnlyList<UpgradeSequence> UpgradeSequenceList { get; init; } = [];

    public float SquadPower { get; set; }

    /// <summary>
    /// How the unit strikes when it holds no weapon. They remember the strike that runs: each unit has its own.
    /// </summary>
    public Func<IAttackSettings>? MakeAttackSettings { get; init; }

    public float SpeedMove { get; set; } = 10;

    /// <summary>Degrees a second on its way.</summary>
    public float NavMeshAngularSpeed { get; init; } = 300;

    public const float NavMeshAcceleration = 500;

    public float SpeedRotate { get; init; } = 7;

    public float MaxHealth { get; set; } = 100;

    /// <summary>The steps in which full health comes back.</summary>
    public const float HealAmount = 10;

    public const float TimeToStartHealing = 3;

    public float CollectDistance { get; init; } = 5;

    /// <summary>Per strike at trees, rocks and the like.</summary>
    public float DamageObjects { get; set; } = 5;

    /// <summary>Items that fit on its back.</summary>
    public int MaxStack { get; init; } = 5;

    /// <summary>Per strike at units and buildings.</summary>
    public float DamageCharacters { get; set; } = 8;

    /// <summary>Seconds from one strike to the next.</summary>
    public float AttackSpeed { get; set; } = 1;

    public float AttackDistance { get; set; } = 2;

    /// <summary>How far an idle unit looks; <see cref="BattleAgroDistance"/> is for one that fights.</summary>
    public float IdleAgroDistance { get; init; } = 5;

    public float BattleAgroDistance { get; init; } = 5;

    public EFriendHelpMode FriendHelpMode { get; init; }

    /// <summary>0 comes from anywhere.</summary>
    public float FriendHelpDistance { get; init; }

    public float MaxRouteToTarget { get; init; } = 5;

    public float MaxDistanceFromBase { get; init; }

    /// <summary>An idle enemy notices the hero from this many times its own distance.</summary>
    public float VornikAgroRadiusMult { get; init; } = 1;

    public const float LeaderKeepDistance = 2;

    /// <summary>Among targets that are preferred alike, the highest is struck first.</summary>
    public int AgroRating { get; init; }

    public IReadOnlyList<CharacterData> PriorityTargets { get; init; } = [];

    public float PriorityTargetAttackMultiplier { get; init; } = 1;

    public bool SwitchToAttacker { get; init; }

    public int FormationSortOrder { get; init; }

    /// <summary>Seconds for which a customer stays at home between two errands.</summary>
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
        return value.ToString(format, CultureInfo.InvariantCulture);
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
        // A unit whose row names no reward keeps the one it was made with.
        RewardOnDeath = gameData.DeserializeCurrencyAmount(row.RewOnDeathCur, row.RewOnDeathValue) ?? RewardOnDeath;
    }
}
