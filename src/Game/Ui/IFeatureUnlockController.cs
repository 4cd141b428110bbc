using Game.Tables;

namespace Game.Ui;

/// <summary>Determines which features the player has unlocked.</summary>
public interface IFeatureUnlockController
{
    /// <summary>Whether the feature is enabled in the configuration, no matter if it is unlocked.</summary>
    bool IsFeatureEnable(EFeatureUnlockType featureUnlockType);

    bool IsFeatureActive(EFeatureUnlockType featureUnlockType);

    /// <summary>Whether the feature is locked, because its building is missing or its level is too low.</summary>
    bool ConditionSubscribe(EFeatureUnlockType featureUnlockType);

    FeatureUnlockData? GetFeatureUnlock(EFeatureUnlockType featureUnlockType);

    string GetFeatureLocalizeKey(EFeatureUnlockType featureUnlockType);

    /// <summary>Returns the key of the text that leads the player to the feature for the first time.</summary>
    string GetInvitationKey(EFeatureUnlockType featureUnlockType);

    bool HasActiveFeature(IEnumerable<EFeatureUnlockType> featuresList);

    /// <summary>Returns the enabled features that are still locked.</summary>
    IEnumerable<EFeatureUnlockType> GetLockedFeatures(IEnumerable<EFeatureUnlockType> featuresList);
}
