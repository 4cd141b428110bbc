namespace Game.Ui;

/// <summary>Features that are unlocked by buildings. Tables refer to them by name.</summary>
public enum EFeatureUnlockType
{
    Tools = 0,
    Customization = 1,
    CharUpgrades = 2,
    Equipment = 3,
    Shop = 4,
    DailyReward = 5,
    DailyMissions = 6,
    CharacterUpgradeGetCoins = 7,
    RwChest = 8,
    RwChestHarvestBoost = 9,
    Inventory = 10,
    RwContextGetOffer = 11,
    NoadOfferBlockInters = 12,
    CurrencyUpgrade = 13,
    CastleUpgrade = 14,
}
