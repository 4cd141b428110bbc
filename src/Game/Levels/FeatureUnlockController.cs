/*
 * Answers whether a feature is switched on in the settings, whether the player has unlocked it,
 * and whether both hold. Unlocking depends on a rule that names a building and its minimum level:
 * if level 3 is required, the feature is locked at 2 and open at 3. The rules come from a table,
 * except the one for the offer against advertisements, which is built from the trigger of that
 * offer. Nothing is announced when a feature unlocks, so callers have to ask again.
 */
using System.Globalization;
using Game.App;
using Game.Buildings;
using Game.Online;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Ui;

namespace Game.Levels;

/// <inheritdoc cref="IFeatureUnlockController"/>
public sealed class FeatureUnlockController(
    GameData gameData,
    AdsData adsData,
    IBuildingsProvider buildingsProvider,
    ISceneController sceneController,
    IOffersDatabase offersDatabase,
    IGameDataController gameDataController)
    : IFeatureUnlockController
{
    /// <summary>
    /// Kept after it has first been built. A failed attempt leaves null here, so the next request
    /// tries again.
    /// </summary>
    private FeatureUnlockData? _noAdsRule;

    /// <summary>
    /// Looks only at the settings, not at the player's progress. A type without a case throws, and
    /// CharacterUpgradeGetCoins is one, which is why IsFeatureActive answers for it without calling
    /// this method.
    /// </summary>
    public bool IsFeatureEnable(EFeatureUnlockType featureUnlockType) => featureUnlockType switch
    {
        EFeatureUnlockType.Tools or EFeatureUnlockType.Customization or EFeatureUnlockType.CharUpgrades
            or EFeatureUnlockType.Equipment or EFeatureUnlockType.Shop or EFeatureUnlockType.Inventory
            or EFeatureUnlockType.CastleUpgrade => true,
        EFeatureUnlockType.DailyReward => gameData.dailyRewardEnable,
        EFeatureUnlockType.DailyMissions => gameData.dailyMissionsEnable,
        EFeatureUnlockType.RwChest => adsData.RwChestEnabled,
        EFeatureUnlockType.RwChestHarvestBoost => adsData.RwChestHarvestBoostEnabled,
        EFeatureUnlockType.RwContextGetOffer => adsData.RwContextGetOfferEnabled,
        EFeatureUnlockType.NoadOfferBlockInters => adsData.NoadOfferBlockInters,
        EFeatureUnlockType.CurrencyUpgrade => false,
        _ => throw new ArgumentOutOfRangeException(nameof(featureUnlockType), featureUnlockType, null),
    };

    /// <summary>
    /// ConditionSubscribe returns true for a locked feature, hence the negations. The first group
    /// depends on the building rule alone. In the last case, Enum.IsDefined comes first so that an
    /// undefined value gives false instead of the exception from IsFeatureEnable.
    /// </summary>
    public bool IsFeatureActive(EFeatureUnlockType featureUnlockType) => featureUnlockType switch
    {
        EFeatureUnlockType.Tools or EFeatureUnlockType.Customization or EFeatureUnlockType.CharUpgrades
            or EFeatureUnlockType.Equipment or EFeatureUnlockType.Shop or EFeatureUnlockType.CharacterUpgradeGetCoins
            or EFeatureUnlockType.RwChest => !ConditionSubscribe(featureUnlockType),
        // The building that unlocks the daily missions only exists in the home level.
        EFeatureUnlockType.DailyMissions when sceneController.IsTravelLevel =>
            IsFeatureEnable(featureUnlockType) && gameDataController.CurrentGameData.DailyMissionsActive,
        // Never active: its chests only depend on IsFeatureEnable and the required building.
        EFeatureUnlockType.RwChestHarvestBoost => false,
        _ => Enum.IsDefined(featureUnlockType) && IsFeatureEnable(featureUnlockType) && !ConditionSubscribe(featureUnlockType),
    };

    /// <summary>Whether the feature is still locked. Features without a rule stay locked.</summary>
    public bool ConditionSubscribe(EFeatureUnlockType featureUnlockType) =>
        GetFeatureUnlock(featureUnlockType) is not { } rule
        || buildingsProvider.GetBuildingViewById(rule.ReqBuilding) is not { } building
        || building.Level < rule.ReqBuildingLv;

    /// <summary>
    /// Null means that there is no rule, which ConditionSubscribe treats as locked.
    /// </summary>
    public FeatureUnlockData? GetFeatureUnlock(EFeatureUnlockType featureUnlockType)
    {
        if (featureUnlockType == EFeatureUnlockType.NoadOfferBlockInters)
            return _noAdsRule ??= CreateNoAdsRule();
        // The key is the name of the enum member, so renaming a member without changing the table
        // loses its rule.
        if (gameData.FeatureUnlockData.TryGetValue($"{featureUnlockType}", out var rule))
            return rule;

        Log.Error("[GameConfig] GetFeatureUnlock error : nor found data for EFeatureUnlockType = " + featureUnlockType);
        return null;
    }

    public string GetFeatureLocalizeKey(EFeatureUnlockType featureUnlockType) =>
        "feature_" + $"{featureUnlockType}".ToLowerInvariant();

    public string GetInvitationKey(EFeatureUnlockType featureUnlockType) =>
        GetFeatureLocalizeKey(featureUnlockType) + "_invitation";

    /// <summary>
    /// False for an empty list.
    /// </summary>
    public bool HasActiveFeature(IEnumerable<EFeatureUnlockType> featuresList) => featuresList.Any(IsFeatureActive);

    /// <summary>
    /// Features that are switched off are left out, since no progress could open them. The sequence
    /// is evaluated lazily, so it reflects the buildings at the time it is read.
    /// </summary>
    public IEnumerable<EFeatureUnlockType> GetLockedFeatures(IEnumerable<EFeatureUnlockType> featuresList) =>
        featuresList.Where(feature => IsFeatureEnable(feature) && ConditionSubscribe(feature));

    /// <summary>
    /// Returns the conditions of the offer that removes advertisements, since they start when it becomes available.
    /// </summary>
    private FeatureUnlockData? CreateNoAdsRule()
    {
        // An unknown offer and an offer without a trigger both end here, and the feature stays
        // locked.
        if (offersDatabase.GetById(adsData.NoadOfferID)?.Trigger is not { } trigger)
            return null;

        // The trigger's first value names the building and its second the level as text. "4" gives
        // a rule for level 4, while text that isn't a whole number gives no rule.
        return int.TryParse(trigger.Value2, NumberStyles.Integer, CultureInfo.InvariantCulture, out var level)
            ? new FeatureUnlockData(trigger.Value1, level, ShowTutorialUI: false, UnlockIcon: "")
            : null;
    }
}
