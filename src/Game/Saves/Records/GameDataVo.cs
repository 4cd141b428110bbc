using System.Globalization;
using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

/// <summary>Marks records that contain the version of their balance.</summary>
public interface IBalanceVersion;

/// <summary>
/// The whole saved game. A level uses the same record from start to end: services change it and request a save. The JSON is
/// written by hand, so that the members always have the same order.
/// </summary>
public sealed class GameDataVo : IToJson, IBalanceVersion
{
    /// <summary>The version of the game whose balance migrations this record has had.</summary>
    public string? ApplicationVersion { get; set; }

    /// <summary>The time of the last save.</summary>
    public DateTime UtcTime { get; set; }

    /// <summary>Increases with every building, every upgrade of one, and every visit to an island.</summary>
    public int LevelPlayerVirtual { get; set; }

    public int LaunchCount { get; set; }

    /// <summary>Index in the order of islands.</summary>
    public int LastLevelIndex { get; set; }

    public int LastTownHallLevel { get; set; }

    public int LastMarketLevel { get; set; }

    public int LastCharacterUpgradeLevel { get; set; }

    /// <summary>Level of the player. 0 counts as 1.</summary>
    public int PlayerLevel { get; set; }

    /// <summary>Level of the ballista. 0 counts as 1.</summary>
    public int BallistaLevel { get; set; }

    public int MissionIndex { get; set; }

    /// <summary>Whether the mission is completed, but its reward wasn't collected yet.</summary>
    public bool HasMissionActiveReward { get; set; }

    public MissionProgressDto? MissionProgress { get; set; } = new("", 0);

    public int MissionBattleWinCount { get; set; }

    public MissionAnalyticsDto? MissionAnalyticsData { get; set; }

    public int UiOfferActivateCount { get; set; }

    /// <summary>Level-ups of the castle that are still to be shown.</summary>
    public List<int> LevelUpRaw { get; set; } = [];

    /// <summary>Whether the player still has to be asked to rate the game.</summary>
    public bool IsRatingDue { get; set; }

    /// <summary>The number of stars by the index of the island.</summary>
    public Dictionary<int, int> CompleteLevelStarsCount { get; set; } = [];

    public DateTime CreateAccountDateTime { get; set; }

    /// <summary>Duration of play in seconds. Negative if the game was started before this value existed.</summary>
    public int PlayedSeconds { get; set; } = -1;

    /// <summary>The hero's upgrades. Null until the first one is bought.</summary>
    public List<UpgradeSequenceDto>? MainPlayerUpgrades { get; set; }

    /// <summary>The game doesn't use this value, but saved games contain it.</summary>
    public List<UpgradeSequenceDto> CurrenciesUpgrades { get; set; } = [];

    public Dictionary<string, TechnologiesUpgradeSequenceDto> TechnologiesUpgrades { get; set; } = [];

    /// <summary>The level of the units that each building trains, by the guid of the building.</summary>
    public Dictionary<string, int> UnitsUpgrades { get; set; } = [];

    /// <summary>The home level.</summary>
    public LevelVo LevelVo { get; set; } = new();

    public List<ArmyTransferVo> ArmyTransfer { get; set; } = [];

    /// <summary>The player's balance, by currency id. <c>CurrencyController</c> changes it directly.</summary>
    public Dictionary<string, long> Currencies { get; set; } = [];

    public Dictionary<string, CurrencyTransaction> CurrenciesAddTransaction { get; set; } = [];

    public List<string> PurchasesProductId { get; set; } = [];

    /// <summary>Ids of purchases that the player has already received, in case the store reports them again.</summary>
    public List<string> PurchaseTransactions { get; set; } = [];

    /// <summary>What the player has received in battle, and the current mission hasn't counted yet.</summary>
    public Dictionary<string, long> LastRewardCurrenciesInBattleForMissions { get; set; } = [];

    /// <summary>In the order in which they were found.</summary>
    public OrderedDictionary<string, InventoryItemDto> InventoryItems { get; set; } = [];

    public NoAdsOfferVo NoAdsOffer { get; set; } = new();

    /// <summary>Whether the map was ever shown. The castles only appear with an animation the first time.</summary>
    public bool HasShowMap { get; set; }

    public Dictionary<string, ShopChestVo> ShopChest { get; set; } = [];

    public string? PlayerMainSkinName { get; set; }

    public List<SkinDataVo> Skins { get; set; } = [];

    /// <summary>Number of advertisements and tickets that the player has spent on each skin.</summary>
    public Dictionary<string, int> RwAccumulatedViews { get; set; } = [];

    /// <summary>Number of all rewarded advertisements that were shown, even if the player has closed them early.</summary>
    public int RwCommonAccumulatedViews { get; set; }

    public List<OfferStateVo> Offers { get; set; } = [];

    public List<PurchasedOfferStateVo> PurchasedOffers { get; set; } = [];

    public DailyRewardDto DailyReward { get; set; } = new();

    public DailyMissionsDto DailyMissions { get; set; } = new();

    public bool DailyMissionsActive { get; set; }

    public List<BuffState> BuffStates { get; set; } = [];

    public OfferNoAdsFirstInterStateVo OfferNoAdsFirstInterState { get; set; } = new();

    /// <summary>The time at which the battle energy is full.</summary>
    public DateTime BattleEnergyUseTime { get; set; }

    /// <summary>Islands for which the player has received the tokens that they didn't give earlier.</summary>
    public HashSet<int> AddedTokenIslands { get; set; } = [];

    /// <summary>
    /// Returns the player's level without the level-ups that are still to be shown. Buildings depend on this level, so that
    /// the player sees what a new level unlocks, even if he has reached it on an island.
    /// </summary>
    public int GetShownPlayerLevel(int playerLevel) => LevelUpRaw.Count > 0 ? LevelUpRaw.Min() - 1 : playerLevel;

    /// <summary>
    /// Returns the number of islands that the player has freed. They are freed in order. After the last one, he can lose the
    /// first ones again. Islands that he has lost can have stars, too, but never all three.
    /// </summary>
    public int GetFreedIslands()
    {
        const int AllStars = 3;
        var freedIslands = CompleteLevelStarsCount.Where(static island => island.Value == AllStars);
        return freedIslands.Select(static island => island.Key + 1).DefaultIfEmpty().Max();
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"UtcTime: {UtcTime}, "
        + $"LevelPlayerVirtual: {LevelPlayerVirtual}, PlayerLevel: {PlayerLevel}, MissionIndex: {MissionIndex}");

    public string ToJson()
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        using var writer = new JsonTextWriter(text) { FloatFormatHandling = FloatFormatHandling.DefaultValue };
        writer.WriteStartObject();
        ApplicationVersion.ToJson(nameof(ApplicationVersion), writer);
        UtcTime.ToJson(nameof(UtcTime), writer);
        LevelPlayerVirtual.ToJson(nameof(LevelPlayerVirtual), writer);
        LaunchCount.ToJson(nameof(LaunchCount), writer);
        LastLevelIndex.ToJson(nameof(LastLevelIndex), writer);
        LastTownHallLevel.ToJson(nameof(LastTownHallLevel), writer);
        LastMarketLevel.ToJson(nameof(LastMarketLevel), writer);
        LastCharacterUpgradeLevel.ToJson(nameof(LastCharacterUpgradeLevel), writer);
        PlayerLevel.ToJson(nameof(PlayerLevel), writer);
        BallistaLevel.ToJson(nameof(BallistaLevel), writer);
        MissionIndex.ToJson(nameof(MissionIndex), writer);
        HasMissionActiveReward.ToJson(nameof(HasMissionActiveReward), writer);
        MissionProgress?.ToJsonObject(nameof(MissionProgress), writer);
        MissionBattleWinCount.ToJson(nameof(MissionBattleWinCount), writer);
        MissionAnalyticsData?.ToJsonObject(nameof(MissionAnalyticsData), writer);
        UiOfferActivateCount.ToJson(nameof(UiOfferActivateCount), writer);
        LevelUpRaw.ToJson(nameof(LevelUpRaw), writer);
        IsRatingDue.ToJson(nameof(IsRatingDue), writer);
        CompleteLevelStarsCount.ToJson(nameof(CompleteLevelStarsCount), writer);
        CreateAccountDateTime.ToJson(nameof(CreateAccountDateTime), writer);
        PlayedSeconds.ToJson(nameof(PlayedSeconds), writer);
        MainPlayerUpgrades.ToJsonAsList(nameof(MainPlayerUpgrades), writer);
        CurrenciesUpgrades.ToJsonAsList(nameof(CurrenciesUpgrades), writer);
        TechnologiesUpgrades.ToJsonStringKeyClass(nameof(TechnologiesUpgrades), writer);
        UnitsUpgrades.ToJsonStringKey(nameof(UnitsUpgrades), writer);
        LevelVo.ToJsonObject(nameof(LevelVo), writer);
        ArmyTransfer.ToJsonAsList(nameof(ArmyTransfer), writer);
        Currencies.ToJsonStringKey(nameof(Currencies), writer);
        CurrenciesAddTransaction.ToJsonStringKeyClass(nameof(CurrenciesAddTransaction), writer);
        PurchasesProductId.ToJson(nameof(PurchasesProductId), writer);
        PurchaseTransactions.ToJson(nameof(PurchaseTransactions), writer);
        LastRewardCurrenciesInBattleForMissions.ToJsonStringKey(nameof(LastRewardCurrenciesInBattleForMissions), writer);
        InventoryItems.ToJsonStringKeyClass(nameof(InventoryItems), writer);
        NoAdsOffer.ToJsonObject(nameof(NoAdsOffer), writer);
        HasShowMap.ToJson(nameof(HasShowMap), writer);
        ShopChest.ToJsonStringKeyClass(nameof(ShopChest), writer);
        PlayerMainSkinName.ToJson(nameof(PlayerMainSkinName), writer);
        Skins.ToJsonAsList(nameof(Skins), writer);
        RwAccumulatedViews.ToJsonStringKey(nameof(RwAccumulatedViews), writer);
        RwCommonAccumulatedViews.ToJson(nameof(RwCommonAccumulatedViews), writer);
        Offers.ToJsonAsList(nameof(Offers), writer);
        PurchasedOffers.ToJsonAsList(nameof(PurchasedOffers), writer);
        DailyReward.ToJsonObject(nameof(DailyReward), writer);
        DailyMissions.ToJsonObject(nameof(DailyMissions), writer);
        DailyMissionsActive.ToJson(nameof(DailyMissionsActive), writer);
        BuffStates.ToJsonAsList(nameof(BuffStates), writer);
        OfferNoAdsFirstInterState.ToJsonObject(nameof(OfferNoAdsFirstInterState), writer);
        BattleEnergyUseTime.ToJson(nameof(BattleEnergyUseTime), writer);
        AddedTokenIslands.ToJson(nameof(AddedTokenIslands), writer);
        writer.WriteEndObject();
        return text.ToString();
    }

    /// <summary>
    /// Corrects invalid values from old versions or edited files. Missing members already have the values of a new game.
    /// </summary>
    public void CheckNullData()
    {
        // The first level is never a level-up.
        LevelUpRaw.RemoveAll(static level => level <= 1);

        // Services use the ids within the records, so these have to be the same as the keys.
        foreach (var (id, technology) in TechnologiesUpgrades)
        {
            technology.idSequence = id;
            technology.level = Math.Max(technology.level, 0);
        }

        foreach (var (guid, item) in InventoryItems)
            item.Guid = guid;
        foreach (var (guid, transaction) in CurrenciesAddTransaction)
            transaction.Guid = guid;

        foreach (var upgrade in MainPlayerUpgrades ?? [])
            upgrade.Level = Math.Max(upgrade.Level, 0);
    }
}
