/*
 * Answers whether a name found in a table cell exists for a given kind of reference. Has settles
 * numbers by parsing and weapons by a direct lookup; the other kinds go through GetNames, which
 * asks FindNames on the first question of a kind and keeps the result. The kept sets are
 * snapshots: an instance doesn't notice tables, assets or languages that change afterwards, so
 * create it once they are loaded.
 */
using Game.Equipment;
using Game.Goods;
using Game.Missions;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;

namespace Game.Balancing;

/// <summary>Checks whether the names that table cells refer to exist.</summary>
public sealed class KnownNames(GameData gameData, Assets assets)
{
    private readonly Dictionary<ReferenceKind, IReadOnlySet<string>> _names = [];

    /// <summary>
    /// A CommaNumber with a point, such as "1.5", is refused before any parsing. Number,
    /// CommaNumber and Weapon must keep their own cases here, since FindNames has none for them and
    /// would throw.
    /// </summary>
    public bool Has(ReferenceKind kind, string name) => kind switch
    {
        ReferenceKind.Number => Utilities.TryParseInt(name, out _),
        ReferenceKind.CommaNumber => !name.Contains('.') && Utilities.TryParseFloat(name, out _),
        ReferenceKind.Weapon => gameData.GetWeaponData(name) is not null,
        _ => GetNames(kind).Contains(name),
    };

    private IReadOnlySet<string> GetNames(ReferenceKind kind)
    {
        if (!_names.TryGetValue(kind, out var names))
        {
            // ToHashSet runs the lazy query once and merges duplicates. Its default comparer is
            // case-sensitive, so "Iron" doesn't match "iron". If FindNames throws, nothing is
            // stored for the kind.
            names = FindNames(kind).ToHashSet();
            _names.Add(kind, names);
        }

        return names;
    }

    private IEnumerable<string> FindNames(ReferenceKind kind) => kind switch
    {
        ReferenceKind.Currency => gameData.CurrencyData.Keys,
        ReferenceKind.Building => gameData.BuildingData.Keys,
        ReferenceKind.Character => assets.GetAll<CharacterData>("Game/Characters").Select(static unit => unit.Id),
        ReferenceKind.Item => Rows<ItemsData, ItemsScheme>(static table => table.TableData).Select(static row => row.ItemID),
        ReferenceKind.Rarity => gameData.RarityData.Select(static rarity => rarity.Rarity),
        ReferenceKind.Slot => gameData.SlotItemData.Select(static slot => slot.Type),
        ReferenceKind.ItemBonus => InventoryItemsProvider.BonusNames.Concat(gameData.GetItemInventorySkillData().Keys),
        ReferenceKind.RewardColumn => RowType.Of(typeof(CurrenciesScheme)).ByName.Keys
            .Where(static column => column.StartsWith("LevelRewardMult", StringComparison.Ordinal)),
        ReferenceKind.Skin => Rows<SkinsData, SkinsScheme>(static table => table.TableData).Select(static row => row.SkinID),
        ReferenceKind.LootCollection => Rows<LootCollectionsData, LootCollectionsScheme>(static table => table.TableData)
            .Select(static row => row.LootCollection),
        ReferenceKind.Recipe =>
            Rows<RecipesData, RecipeScheme>(static table => table.TableData).Select(static row => row.RecipeId),
        ReferenceKind.Technology => gameData.GetDataBase<TechnologiesData>().TechnoData.TechnoSequencesData.Keys,
        ReferenceKind.TechnologyKind => NamedTypes.Of<ITechnologiesUpgrade>().Keys,
        ReferenceKind.UpgradeLine => Enum.GetNames<EUpgradeSequenceType>(),
        ReferenceKind.MissionType => NamedTypes.Of<Mission>().Keys,
        ReferenceKind.Feature => Enum.GetNames<EFeatureUnlockType>(),
        ReferenceKind.Icon => FindPictures("Icons"),
        ReferenceKind.ItemIcon => FindPictures("Items"),
        ReferenceKind.Text => FindTexts(),
        _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
    };

    /// <summary>Returns the keys of the texts that exist in all languages.</summary>
    private IEnumerable<string> FindTexts()
    {
        // A language whose texts aren't found counts as one without keys, which leaves no common
        // key at all.
        var keysByLanguage = gameData.GetAvailableLanguages()
            .Select(language => assets.Find<IReadOnlyDictionary<string, string>>($"Languages/{language}")?.Keys ?? []);
        // Intersects the languages one after another: keys {a, b} and {b, c} leave only b.
        // Aggregate throws on an empty sequence, so DefaultIfEmpty supplies one empty set if there
        // are no languages.
        return keysByLanguage.DefaultIfEmpty([]).Aggregate(static (common, keys) => common.Intersect(keys));
    }

    private List<TRow> Rows<TTable, TRow>(Func<TTable, List<TRow>> getRows) where TTable : DataContainerBase =>
        getRows(gameData.GetDataBase<TTable>());

    /// <summary>
    /// Cuts the folder and the separator after it: for "Icons", six characters go, and
    /// "Icons/Sword" becomes "Sword". Paths must therefore begin with the folder; names in
    /// subfolders keep the rest of their path.
    /// </summary>
    private IEnumerable<string> FindPictures(string folder) =>
        assets.Paths<Picture>(folder).Select(path => path[(folder.Length + 1)..]);
}
