/*
 * Lists the balance pages and tells each one how to reach its rows in the game data. Reading a
 * page only parses its text and returns an action; running that action replaces the rows inside
 * the table. Pages made by Rows then let the table recompute what depends on them, while pages
 * made by Generated overwrite such a computed list directly. Because of this the order of the list
 * matters: a generated page has to follow the page whose rows it is computed from.
 */
using Game.Battle;
using Game.Buffs;
using Game.Buildings;
using Game.Daily;
using Game.Equipment;
using Game.Goods;
using Game.Harvest;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Shop;
using Game.Tables;
using Game.Trade;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

namespace Game.Balancing;

/// <summary>All pages of all balance tables, in the order in which they are applied.</summary>
public static class BalancePages
{
    /// <summary>
    /// Two pages can share a name. "OffersData" appears first with an empty key, for the rows from
    /// the game's file, and then with the key "offers_data", for the list generated from them.
    /// Applied the other way round, the recomputation after the first kind would overwrite the
    /// offers just set by the second. The entries hold only functions that take the game data as an
    /// argument, so building this list touches no table.
    /// </summary>
    public static readonly IReadOnlyList<BalancePage> All =
    [
        Rows<BuildingsData, BuildingScheme>("buildings_full_data", "BuildingsFullData", static t => t.BuildingTable),
        new RowsPage<BuildingDataJson>("buildings_data", "BuildingsData",
            BuildingDefinitions.GetExportBuildingsData, BuildingDefinitions.ApplyBuildingsData) { IsShipped = false },
        new RowsPage<BuildingUpgradeDataJsonImport>("buildings_upgrade_data", "BuildingsUpgradeData",
            BuildingDefinitions.GetExportBuildingsUpgradeData, BuildingDefinitions.ApplyBuildingsUpgradeData)
        { IsShipped = false },
        Rows<MissionsData, MissionTypeInfo>("", "MissionTypeInfos", static t => t.MissionTypeInfos),
        Rows<MissionsData, MissionData>("missions_data", "MissionsData", static t => t.MissionsDatas),
        Rows<MarketsData, MarketScheme>("markets_data", "MarketsData", static t => t.MarketsTableData),
        Rows<RwChestsData, RwChestScheme>("rw_chest_data", "RwChestsData", static t => t.RwChestsTableData),
        Rows<AdsData, ConfigScheme>("ads_data", "AdsData", static t => t.AdConfigTableData),
        Rows<IapData, ConfigIAPScheme>("iap_data", "IapData", static t => t.ConfigIAPTableData),
        Rows<GameData, GameConfigScheme>("game_data", "GameData", static t => t.ConfigTableData),
        Rows<RwUiOfferData, RwUiOfferScheme>("rw_ui_offer_data", "RwUiOfferData", static t => t.RwUiOfferTableData),
        Rows<BallistaData, BallistaScheme>("ballista_data", "BallistaData", static t => t.BallistaTableData),
        Rows<LevelsData, LevelsConfigScheme>("levels_data", "LevelsData", static t => t.LevelsConfigData),
        Rows<IslandsData, IslandsScheme>("islands_data", "IslandsData", static t => t.TableData),
        Rows<DailyMissionsData, DailyMissionsScheme>("daily_missions_data", "DailyMissionsData", static t => t.TableData),
        Rows<MapData, MapScheme>("map_data", "MapData", static t => t.TableData),
        Rows<CharactersData, CharacterScheme>("characters_data", "CharactersData", static t => t.TableData),
        Rows<CharUpgradeData, CharUpgradeScheme>("char_upgrade_data", "CharUpgradeData", static t => t.CharUpgradeTableData),
        Rows<HousesData, HousesScheme>("houses_data", "HousesData", static t => t.HousesTableData),
        Rows<ResDisposeData, ResDisposeScheme>("res_dispose_data", "ResDisposeData", static t => t.ResDisposeTableData),
        Rows<ItemsData, ItemsScheme>("items_data", "ItemsData", static t => t.TableData),
        Rows<ItemsData, ItemsUpgradeScheme>("items_upgrade_data", "ItemsUpgradeData", static t => t.TableDataItemUpgrade),
        Rows<LootCollectionsData, LootCollectionsScheme>("loot_collections_data", "LootCollectionsData",
            static t => t.TableData),
        Rows<SkinsData, SkinsScheme>("skins_data", "SkinsData", static t => t.TableData),
        Rows<UpgradeSequenceData, UpgradeSequenceScheme>("upgradesequence_data", "UpgradeSequenceData",
            static t => t.TableData),
        Rows<OffersData, OffersScheme>("", "OffersData", static t => t.TableData),
        Generated<OffersData, OfferVo>("offers_data", "OffersData", static t => t.Offers),
        Rows<DailyRewardsData, DailyRewardsScheme>("daily_rewards_data", "DailyRewardsData", static t => t.TableData),
        Rows<BuffsData, BuffScheme>("", "BuffsData", static t => t.TableData),
        Generated<BuffsData, BuffVo>("buffs_data", "BuffsData", static t => t.Buffs),
        Rows<InteractiveObjectsData, InteractiveObjectScheme>("interactive_objects_data", "InteractiveObjectsData",
            static t => t.TableData),
        Rows<RecipesData, RecipeScheme>("recipes_data", "RecipesData", static t => t.TableData),
        Rows<CurrenciesData, CurrenciesScheme>("currencies_data", "CurrenciesData", static t => t.TableData),
        Rows<TechnologiesData, TechnoTypesScheme>("", "TechnologyTypes", static t => t.Types),
        Rows<TechnologiesData, TechnoSequencesScheme>("", "TechnologyLevels", static t => t.Sequences),
        Rows<TechnologiesData, TechnoUnlockOrderScheme>("", "TechnologyBlocks", static t => t.UnlockOrder),
        new TechnologiesPage { IsShipped = false },
        Rows<ConvertersData, ConvertersDataVo>("converters_data", "ConvertersData", static t => t.Data),
    ];

    /// <summary>
    /// Filters anew on each enumeration and keeps the order of All. The generated offers and buffs
    /// are left out, for example, but their source rows are included.
    /// </summary>
    public static IEnumerable<BalancePage> Shipped => All.Where(static page => page.IsShipped);

    /// <summary>
    /// An empty key keeps a page out. A page can be in both selections, as "items_data" is, or in
    /// just one: "MissionTypeInfos" is only shipped, "technologies_data" only remote.
    /// </summary>
    public static IEnumerable<BalancePage> Remote => All.Where(static page => page.Key.Length > 0);

    /// <summary>
    /// Creates a page for rows that are edited by hand. Whenever they are replaced, the table updates the data that depends
    /// on them.
    /// </summary>
    private static RowsPage<TRow> Rows<TTable, TRow>(string key, string name, Func<TTable, List<TRow>> getRows)
        where TTable : DataContainerBase where TRow : class => new(key, name,
            gameData => getRows(gameData.GetDataBase<TTable>()),
            (gameData, rows) =>
            {
                // Looked up when the action runs, not when the page is created, so one static page
                // works with whichever game data it is given.
                var table = gameData.GetDataBase<TTable>();
                Replace(getRows(table), rows);
                // Has to follow the replacement, or the dependent data would be computed from the
                // old rows. It runs once for each page, not once for each table: when the three
                // technology pages are applied in turn, the run after "TechnologyTypes" still
                // meets the previous levels and blocks.
                table.ApplyData();
            });

    /// <summary>
    /// Creates a page for a list that the table generates from other rows. Remote configurations contain the generated list.
    /// </summary>
    private static RowsPage<TRow> Generated<TTable, TRow>(string key, string name, Func<TTable, List<TRow>> getRows)
        where TTable : DataContainerBase where TRow : class => new(key, name,
            gameData => getRows(gameData.GetDataBase<TTable>()),
            (gameData, rows) => Replace(getRows(gameData.GetDataBase<TTable>()), rows))
        {
            // Leaves the page out of Shipped. Its setter also doesn't call ApplyData, which would
            // compute the list from the source rows again and discard the one just read.
            IsShipped = false,
        };

    /// <summary>
    /// Refills the existing list instead of assigning a new one, so whoever holds a reference to it
    /// sees the new rows. The rows must not be the target list itself: clearing it first would
    /// leave nothing to add.
    /// </summary>
    private static void Replace<T>(List<T> target, IEnumerable<T> rows)
    {
        target.Clear();
        target.AddRange(rows);
    }

    /// <summary>
    /// Derives from BalancePage directly because its text is a single object, not a list of rows.
    /// Code that handles only RowsPage therefore passes over it.
    /// </summary>
    private sealed class TechnologiesPage() : BalancePage("technologies_data", "TechnologiesData")
    {
        public override Action? Read(GameData gameData, string text, TableErrors errors)
        {
            // Parsed at once, while the table is fetched only in the returned action. Unreadable
            // text thus gives null and leaves the technologies as they were.
            var data = TableJson.DeserializeObject<TechnoData>(text, Name, errors);
            return data is null ? null : () => gameData.GetDataBase<TechnologiesData>().Apply(data);
        }

        /// <summary>
        /// Exports the combined object, which is how technologies get into a remote configuration:
        /// their three row pages have no key.
        /// </summary>
        public override string GetExportData(GameData gameData) =>
            TableWriter.ToCompactText(gameData.GetDataBase<TechnologiesData>().TechnoData);
    }
}
