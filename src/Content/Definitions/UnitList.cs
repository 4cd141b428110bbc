using Content.Effects;
using Content.Outposts;
using Content.Sounds;
using Content.Units;
using Game.Tables;
using Game.Units;

namespace Content.Definitions;

/// <summary>Heroes, soldiers, enemies and helpers. Their health, damage and speed are in the units table.</summary>
internal sealed class UnitList(Assets assets) : DefinitionList<CharacterData>(assets, "Game/Characters")
{
    public static readonly CharacterGroupData Soldiers = new() { Name = "Soldiers" };

    /// <summary>
    /// Distance from which the hero harvests trees and rocks, in world units. The same with and without the tool in his
    /// hand.
    /// </summary>
    public const float HarvestDistance = 2.6f;

    /// <summary>Price in coins of upgrading a soldier in a training camp on an island.</summary>
    private const int TrainingPrice = 600;

    /// <summary>
    /// Maximum distance to an enemy who attacks a friend, in world units. Soldiers then leave the building that they are
    /// attacking, so that they fight where the hero does.
    /// </summary>
    private const float HelpDistance = 10;

    /// <summary>Maximum distance between a target and the arrows of a volley, in world units.</summary>
    private const float ArrowScatter = 0.7f;

    private static readonly AttackSettingMeleeData Sweep = new()
    {
        ShouldUseSplashDamage = true,
        SplashRange = 2.8f,
        SplashAngle = 140,
    };

    /// <summary>The knight's sword hits enemies one after another while it passes in front of him.</summary>
    private static readonly AttackSettingMeleeData PiercingSweep = Sweep with
    {
        ShouldSkipAnimationAttackEvent = true,
        DurationWindupAttackPercents = 18,
        DurationPostAttackPercent = 70,
    };

    /// <summary>The captain and the king hit everybody around them.</summary>
    public static readonly AttackSettingMeleeData Crush = new()
    {
        ShouldUseSplashDamage = true,
        SplashRange = 3.2f,
        SplashAngle = 360,
        StartAttackRandomDelay = 0,
    };

    /// <summary>The people at home, with the number of goods that they can carry.</summary>
    private static readonly (string Name, int Capacity)[] Citizens =
    [
        ("BotBuyer", 10), ("BotMarketBuyer", 4), ("BotSeller", 10), ("BotPorter", 8), ("BotWoodcutter", 5),
        ("BotQuarrier", 5), ("BotShepherd", 5), ("BotFisher", 5),
    ];

    protected override IEnumerable<CharacterData> Make()
    {
        yield return Hero();

        var brute = Enemy("EnemyBrute", rating: 1, attack: Blows(Sweep));

        // The duellist notices the hero from farther away when he has no soldiers left.
        var duellist = Enemy("EnemyDuellist", rating: 1, attack: Blows(Sweep), heroSightFactor: 1.6f);
        var captain = Enemy("EnemyCaptain", rating: 2, isBoss: true, attack: Blows(Crush));
        var king = Enemy("EnemyKing", rating: 2, isBoss: true, attack: Blows(Crush), deathVfx: MomentEffects.CastleLight);

        foreach (var kind in Troop.Of("BuildingBarracks1").Kinds)
            yield return Soldier(kind, "SoldierMilitia", order: 1);
        foreach (var (index, kind) in Troop.Of("BuildingBarracks2").Kinds.Index())
        {
            // From the fourth level on, archers shoot several arrows at once.
            var attack = Shots(Missiles.Arrow, arrows: Math.Max(1, index - 1));
            yield return Soldier(kind, "SoldierArcher", order: 3, sight: 10, attack);
        }

        foreach (var kind in Troop.Of("BuildingBarracks3").Kinds)
        {
            yield return Soldier(kind, "SoldierKnight", order: 2, attack: Blows(PiercingSweep),
                priorityTargets: [brute, duellist, captain, king]);
        }

        yield return Enemy("EnemyRaider");
        yield return Enemy("EnemyHunter", sight: 9, attack: Shots(Missiles.RaiderArrow));
        yield return brute;
        yield return duellist;
        yield return captain;
        yield return king;
        yield return Enemy("EnemyTowerArcher", sight: 11, attack: Shots(Missiles.RaiderArrow));

        foreach (var (name, capacity) in Citizens)
            yield return Citizen(name, capacity);
    }

    private CharacterData Hero() => new()
    {
        Name = "Hero",
        MakeIcon = IconOf("HeroWarden"),
        UpgradeSequenceList = Assets.GetAll<UpgradeSequence>("Game/UpgradeSequence"),
        MaxStack = 20,
        SpeedRotate = 12,
        CollectDistance = HarvestDistance,
        IdleAgroDistance = 6,
        BattleAgroDistance = 8,
        SoundUnitSpawn = Sound("UnlockFeature"),
        SoundDamageUnit = Sound("HeroHurt"),
        DeathVfx = BattleEffects.LastBlow,
        ReSpawnVfx = BattleEffects.Returned,
        RestoreHpVfx = BattleEffects.Healed,
        ShieldVfx = BattleEffects.Shielded,
        GetWeaponVfx = BattleEffects.Armed,
        BuffVfx = BuffEffects.Light,
    };

    private CharacterData Citizen(string name, int capacity) => new()
    {
        Name = name,
        MakeIcon = IconOf(name),
        MaxStack = capacity,
        CollectDistance = 2.2f,
        BotDurationSleep = 2,
        // People at home turn quickly, so that they don't slide sideways out of a queue.
        NavMeshAngularSpeed = 720,
    };

    /// <summary>
    /// Returns the data of a soldier. Soldiers are free after every battle, since the player has already paid for the
    /// barracks.
    /// </summary>
    /// <param name="priorityTargets">Enemies that the soldiers attack first, and with more damage.</param>
    private CharacterData Soldier(string name, string icon, int order, float sight = 7,
        Func<IAttackSettings>? attack = null, IReadOnlyList<CharacterData>? priorityTargets = null) => new()
        {
            Name = name,
            Price = new CurrencyAmount(CurrencyList.Get(Assets, GameData.REGULAR_COINS), 0),
            PriceUpgrade = new CurrencyAmount(CurrencyList.Get(Assets, GameData.REGULAR_COINS), TrainingPrice),
            MakeAttackSettings = attack ?? Blows(new AttackSettingMeleeData()),
            Group = Soldiers,
            MakeIcon = IconOf(icon),
            UpgradeData = new CharacterUpgradeData
            {
                Name = "Forged",
                Levels =
                [
                    new(new CurrencyAmount(CurrencyList.Get(Assets, "Stone"), Forge.StonePerSoldier), DamageModifier: 1.5f),
                ],
            },
            // This is less than the distance to the next camp, so that soldiers finish one camp before they attack another.
            IdleAgroDistance = sight,
            BattleAgroDistance = sight,
            FriendHelpMode = EFriendHelpMode.Anyone,
            FriendHelpDistance = HelpDistance,
            FormationSortOrder = order,
            PriorityTargets = priorityTargets ?? [],
            PriorityTargetAttackMultiplier = 1.25f,
            SoundUnitSpawn = Sound("DropGoods"),
            SoundDamageUnit = Sound("SwordHit"),
            DeathVfx = BattleEffects.LastBlow,
            RestoreHpVfx = BattleEffects.Healed,
        };

    /// <param name="heroSightFactor">
    /// Factor for <see cref="CharacterData.IdleAgroDistance"/> while the hero has no soldiers left. Beyond <see
    /// cref="CharacterData.BattleAgroDistance"/>, the enemy would lose the hero again at once, and run to and fro.
    /// </param>
    private CharacterData Enemy(string name, float sight = 6, int rating = 0, bool isBoss = false,
        Func<IAttackSettings>? attack = null, Template? deathVfx = null, float heroSightFactor = 1) => new()
        {
            Name = name,
            MakeAttackSettings = attack ?? Blows(new AttackSettingMeleeData()),
            MakeIcon = IconOf(name),
            IsBoss = isBoss,
            IdleAgroDistance = sight,
            BattleAgroDistance = sight + 4,
            VornikAgroRadiusMult = heroSightFactor,
            AgroRating = rating,
            SoundDamageUnit = Sound("SwordHit"),
            DeathVfx = deathVfx ?? BattleEffects.LastBlow,
            FriendHelpMode = EFriendHelpMode.Anyone,
            // This is less than the distance to the next camp.
            FriendHelpDistance = 7,
            SwitchToAttacker = true,
            MaxRouteToTarget = 18,
            MaxDistanceFromBase = 20,
        };

    private static Func<IAttackSettings> Blows(AttackSettingMeleeData data) => () => new MeleeAttackSettings(data);

    /// <param name="arrows">
    /// Number of arrows that are shot at once. Only the first one to arrive causes damage, so the damage in the table is that
    /// of the whole volley.
    /// </param>
    public static Func<IAttackSettings> Shots(Template<BulletFly> missile, int arrows = 1)
    {
        var data = new AttackSettingRangeData
        {
            Bullet = missile,
            Speed = 15,
            AlwaysHit = true,
            SoundHit = SoundFx.Get("ArrowHit"),
            BulletsCount = arrows,
            Scatter = arrows > 1 ? ArrowScatter : 0,
            ShouldSetLimitHitCount = true,
        };
        return () => new RangeAttackSettings(data);
    }

    private SoundFxData Sound(string name) => Assets.Get<SoundFxData>(SoundList.Folder + name);
}
