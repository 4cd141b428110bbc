using Engine.Storage;
using Game.Models.Character;
using Game.Models.Sounds;
using Game.Models.Upgrades;

namespace Content.Definitions;

/// <summary>Heroes, soldiers, enemies and helpers. Health, damage and speed stand in the units table.</summary>
internal sealed class UnitList(Assets assets) : DefinitionList<CharacterData>(assets, "Game/Characters")
{
    public static readonly CharacterGroupData Soldiers = new() { Name = "Soldiers" };

    protected override IEnumerable<CharacterData> Make()
    {
        yield return new CharacterData
        {
            Name = "Hero",
            MakeIcon = IconOf("HeroWarden"),
            UpgradeSequenceList = Assets.GetAll<UpgradeSequence>("Game/UpgradeSequence"),
            MaxStack = 20,
            CollectDistance = 2.6f,
            IdleAgroDistance = 6,
            BattleAgroDistance = 8,
            SoundUnitSpawn = Sound("UnlockFeature"),
            SoundDamageUnit = Sound("HeroHurt"),
        };
        yield return Soldier("SoldierMilitia", order: 1);
        yield return Soldier("SoldierArcher", order: 3, sight: 10);
        yield return Soldier("SoldierKnight", order: 2);
        yield return Enemy("EnemyRaider");
        yield return Enemy("EnemyHunter", sight: 9);
        yield return Enemy("EnemyBrute", rating: 1);
        yield return Enemy("EnemyCaptain", rating: 2, isBoss: true);
        yield return Enemy("EnemyTowerArcher", sight: 11);
        foreach (var (name, stack) in new[]
        {
            ("BotBuyer", 10), ("BotMarketBuyer", 10), ("BotSeller", 10), ("BotPorter", 8), ("BotWoodcutter", 5),
            ("BotQuarrier", 5), ("BotShepherd", 5), ("BotFisher", 5),
        })
            yield return new CharacterData { Name = name, MakeIcon = IconOf(name), MaxStack = stack, CollectDistance = 2.2f };
    }

    private CharacterData Soldier(string name, int order, float sight = 7) => new()
    {
        Name = name,
        Group = Soldiers,
        MakeIcon = IconOf(name),
        IdleAgroDistance = sight,
        BattleAgroDistance = sight + 3,
        FriendHelpMode = EFriendHelpMode.Squad,
        FormationSortOrder = order,
        SoundUnitSpawn = Sound("DropGoods"),
    };

    private CharacterData Enemy(string name, float sight = 6, int rating = 0, bool isBoss = false) => new()
    {
        Name = name,
        MakeIcon = IconOf(name),
        IsBoss = isBoss,
        IdleAgroDistance = sight,
        BattleAgroDistance = sight + 4,
        AgroRating = rating,
        FriendHelpMode = EFriendHelpMode.Anyone,
        FriendHelpDistance = 7,
        SwitchToAttacker = true,
        MaxRouteToTarget = 18,
        MaxDistanceFromBase = 20,
    };

    private SoundFxData Sound(string name) => Assets.Get<SoundFxData>(SoundList.Folder + name);
}
