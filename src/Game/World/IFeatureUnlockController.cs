using Game.Tables;

namespace Game.World;

/// <summary>Knows which parts of the game are open to the player yet.</summary>
public interface IFeatureUnlockController
{
    /// <summary>The game has it at all.</summary>
    bool IsFeatureEnable(EFeatureUnlockType featureUnlockType);

    bool IsFeatureActive(EFeatureUnlockType featureUnlockType);

    /// <summary>True while the building that opens it is missing, or too small.</summary>
    bool ConditionSubscribe(EFeatureUnlockType featureUnlockType);

    FeatureUnlockData? GetFeatureUnlock(EFeatureUnlockType featureUnlockType);

    string GetFeatureLocalizeKey(EFeatureUnlockType featureUnlockType);

    /// <summary>Of the words that lead the player there for the first time.</summary>
    string GetInvitationKey(EFeatureUnlockType featureUnlockType);

    bool HasActiveFeature(IEnumerable<EFeatureUnlockType> featuresList);

    /// <summary>Those that will open some day.</summary>
    IEnumerable<EFeatureUnlockType> GetLockedFeatures(IEnumerable<EFeatureUnlockType> featuresList);
}
