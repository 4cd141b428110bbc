/*
 * Answers whether a name in a table cell exists, given the kind of thing it should name. Has
 * checks numbers by parsing them and asks the game data directly for weapons. For the other kinds,
 * Get has Find collect the valid names once and keeps them as a set. Such a set is not refreshed,
 * so an instance should be created after the tables and assets it checks against are loaded.
 */
using Game.Equipment;
using Game.Goods;
using Game.Missions;
using Game.Rewards;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

namespace Game.Tables;

/// <summary>Checks whether the names that table cells refer to exist.</summary>
public sealed class KnownNames(GameData gameData, Assets assets)
{
    /// <summary>
    /// Filled by Get, one set for each kind that was asked for.
    /// </summary>
    private readonly Dictionary<To, IReadOnlySet<string>> _names = [];

    /// <summary>
    /// Upper and lower case matter for names in the sets. A decimal comma is demanded by refusing a
    /// dot before parsing, so "1.5" is not a CommaNumber.
    /// </summary>
    public bool Has(To kind, string name) => kind switch
    {
        To.Number => Utilities.TryParseInt(name, out _),
        To.CommaNumber => !name.Contains('.') && Utilities.TryParseFloat(name, out _),
        To.Weapon => gameData.GetWeaponData(name) is not null,
        _ => Get(kind).Contains(name),
    };

    /// <summary>
    /// ToHashSet runs the lazy query of Find to its end, so later calls cost a single lookup.
    /// </summary>
    private IReadOnlySet<string> Get(To kind) =>
        _names.TryGetValue(kind, out var known) ? known : _names[kind] = Find(kind).ToHashSet();

    /// <summary>
    /// A new kind needs a case here or in Has; otherwise the first check of it throws.
    /// </summary>
    private IEnumerable<string> Find(To kind) => kind switch
    {
        To.Currency => gameData.CurrencyData.Keys,
        To.Building => gameData.BuildingData.Keys,
        To.Character => assets.GetAll<CharacterData>("Game/Characters").Select(static unit => unit.Id),
        To.Item => Rows<ItemsData, ItemsScheme>(static table => table.TableData).Select(static row => row.ItemID),
        To.Rarity => gameData.RarityData.Select(static rarity => rarity.Rarity),
        To.Slot => gameData.SlotItemData.Select(static slot => slot.Type),
        To.ItemBonus => InventoryItemsProvider.BonusNames.Concat(gameData.GetItemInventorySkillData().Keys),
        To.RewardColumn => RowType.Of(typeof(CurrenciesScheme)).ByName.Keys
            .Where(static column => column.StartsWith("LevelRewardMult", StringComparison.Ordinal)),
        To.Skin => Rows<SkinsData, SkinsScheme>(static table => table.TableData).Select(static row => row.SkinID),
        To.LootCollection => Rows<LootCollectionsData, LootCollectionsScheme>(static table => table.TableData)
            .Select(static row => row.LootCollection),
        To.Recipe => Rows<RecipesData, RecipeScheme>(static table => table.TableData).Select(static row => row.RecipeId),
        To.Technology => gameData.GetDataBase<TechnologiesData>().TechnoData.TechnoSequencesData.Keys,
        To.TechnologyKind => Kinds.Of<ITechnologiesUpgrade>().Keys,
        To.UpgradeLine => Enum.GetNames<EUpgradeSequenceType>(),
        To.MissionType => Kinds.Of<Mission>().Keys,
        To.Feature => Enum.GetNames<EFeatureUnlockType>(),
        To.Icon => Pictures("Icons"),
        To.ItemIcon => Pictures("Items"),
        // Only texts that exist in all languages count.
        To.Text => gameData.GetAvailableLanguages()
            .Select(language => assets.Find<IReadOnlyDictionary<string, string>>($"Languages/{language}")?.Keys ?? [])
            .DefaultIfEmpty([]).Aggregate(static (common, keys) => common.Intersect(keys)),
        _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
    };

    private List<TRow> Rows<TTable, TRow>(Func<TTable, List<TRow>> rowsOf) where TTable : DataContainerBase =>
        rowsOf(gameData.GetDataBase<TTable>());

    /// <summary>
    /// Cuts the folder and the separator after it from each path: with "Icons", the first 6
    /// characters go, and "Icons/coin" becomes "coin".
    /// </summary>
    private IEnumerable<string> Pictures(string folder) =>
        assets.Paths<Picture>(folder).Select(path => path[(folder.Length + 1)..]);
}
