using Dao;
using Game.Tables;
using Newtonsoft.Json;

namespace Game.Saves;

/// <summary>
/// The state of the home level. Unless a comment says otherwise, the keys of dictionaries and the entries of lists are the
/// guids of buildings or objects.
/// </summary>
public sealed class LevelVo : IToJsonObject
{
    public string? Id { get; set; }

    public Dictionary<string, BuildingVo> BuildingVo { get; set; } = [];

    /// <summary>Buildings whose completion wasn't fully shown to the player yet. This continues at the next start.</summary>
    public List<string> BuildingBuildPrepare { get; set; } = [];

    /// <summary>
    /// Guids of plots and names of features that the player has been shown. Null in saved games of older versions, which
    /// didn't record it.
    /// </summary>
    public List<string>? Introduced { get; set; }

    /// <summary>Harvested resources that don't grow again.</summary>
    public List<string> CollectedResourceDestroyed { get; set; } = [];

    /// <summary>Other objects that are permanently gone.</summary>
    public List<string> DestroyedWoGuids { get; set; } = [];

    public Dictionary<string, RwChestVo> RwChests { get; set; } = [];

    public Dictionary<string, RwCartVo> RwCarts { get; set; } = [];

    public Dictionary<string, RwBotHiringVo> RwBotHiring { get; set; } = [];

    public RwUiOfferVo RwUiOffer { get; set; } = new();

    /// <summary>What was already paid for building each building.</summary>
    public Dictionary<string, Dictionary<string, long>> BuildZoneAccumulated { get; set; } = [];

    /// <summary>What was already paid for the next level of each building.</summary>
    public Dictionary<string, Dictionary<string, long>> UpgradeZoneAccumulated { get; set; } = [];

    /// <summary>The game doesn't use this value, but saved games contain it.</summary>
    public Dictionary<string, Dictionary<string, long>> TradeTentCollectedZoneAccumulated { get; set; } = [];

    /// <summary>The stock of each shop.</summary>
    public Dictionary<string, Dictionary<string, long>> CurrencyGroupCollectedZoneAccumulated { get; set; } = [];

    /// <summary>The material in the stock of each workshop.</summary>
    public Dictionary<string, Dictionary<string, long>> ProductionCurrencyResourceConverterZoneAccumulated { get; set; }
        = [];

    /// <summary>What each kitchen is making, until the player has collected it.</summary>
    public Dictionary<string, RecipeDataVo> RecipesProgress { get; set; } = [];

    /// <summary>The start of each production boost.</summary>
    public Dictionary<string, DateTime> MegaSpeedDateStart { get; set; } = [];

    public string? TutorialStepActive { get; set; }

    /// <summary>The guids of the steps.</summary>
    public List<string> TutorialStepsCompleted { get; set; } = [];

    /// <summary>Whether the player has received the initial resources.</summary>
    public bool CheckStartCurrencies { get; set; }

    public Dictionary<string, DateTime> BallistasLastUsedTime { get; set; } = [];

    /// <summary>The goods in the piles at buildings.</summary>
    public Dictionary<string, List<CurrencyAmount>> CollectionStockZone { get; set; } = [];

    /// <summary>The goods that the hero carries, by currency id.</summary>
    public Dictionary<string, long> HeroLoad { get; set; } = [];

    public Dictionary<string, DateTime> BuildingsBuildProcessStart { get; set; } = [];

    public Dictionary<string, DateTime> BuildingsUpgradeProcessStart { get; set; } = [];

    public void ToJsonObject(string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteStartObject();
        Id.ToJson(nameof(Id), writer);
        BuildingVo.ToJsonStringKeyClass(nameof(BuildingVo), writer);
        BuildingBuildPrepare.ToJson(nameof(BuildingBuildPrepare), writer);
        Introduced.ToJson(nameof(Introduced), writer);
        CollectedResourceDestroyed.ToJson(nameof(CollectedResourceDestroyed), writer);
        DestroyedWoGuids.ToJson(nameof(DestroyedWoGuids), writer);
        RwChests.ToJsonStringKeyClass(nameof(RwChests), writer);
        RwCarts.ToJsonStringKeyClass(nameof(RwCarts), writer);
        RwBotHiring.ToJsonStringKeyClass(nameof(RwBotHiring), writer);
        RwUiOffer.ToJsonObject(nameof(RwUiOffer), writer);
        BuildZoneAccumulated.ToJsonStringKeyDictionaryStringKey(nameof(BuildZoneAccumulated), writer);
        UpgradeZoneAccumulated.ToJsonStringKeyDictionaryStringKey(nameof(UpgradeZoneAccumulated), writer);
        TradeTentCollectedZoneAccumulated.ToJsonStringKeyDictionaryStringKey(
            nameof(TradeTentCollectedZoneAccumulated), writer);
        CurrencyGroupCollectedZoneAccumulated.ToJsonStringKeyDictionaryStringKey(
            nameof(CurrencyGroupCollectedZoneAccumulated), writer);
        ProductionCurrencyResourceConverterZoneAccumulated.ToJsonStringKeyDictionaryStringKey(
            nameof(ProductionCurrencyResourceConverterZoneAccumulated), writer);
        RecipesProgress.ToJsonStringKeyClass(nameof(RecipesProgress), writer);
        MegaSpeedDateStart.ToJsonStringKey(nameof(MegaSpeedDateStart), writer);
        TutorialStepActive.ToJson(nameof(TutorialStepActive), writer);
        TutorialStepsCompleted.ToJson(nameof(TutorialStepsCompleted), writer);
        CheckStartCurrencies.ToJson(nameof(CheckStartCurrencies), writer);
        BallistasLastUsedTime.ToJsonStringKey(nameof(BallistasLastUsedTime), writer);
        CollectionStockZone.ToJsonStringKeyDictionaryStringKeyList(nameof(CollectionStockZone), writer);
        HeroLoad.ToJsonStringKey(nameof(HeroLoad), writer);
        BuildingsBuildProcessStart.ToJsonStringKey(nameof(BuildingsBuildProcessStart), writer);
        BuildingsUpgradeProcessStart.ToJsonStringKey(nameof(BuildingsUpgradeProcessStart), writer);
        writer.WriteEndObject();
    }
}
